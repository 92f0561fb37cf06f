namespace Verdane.Game.VrPlayer;

/// <summary>Hangs a layer of the HUD on the visor.</summary>
public sealed class VisorLayer : Component
{
    protected override void OnBeforeRender()
    {
        if (HudVisor.Current is { } visor)
            Transform.Pose = visor.Transform.Pose;
    }
}
