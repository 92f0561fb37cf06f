namespace Verdane.Game.VrPlayer;

/// <summary>Hangs a layer of the HUD on the visor, and hides it while it would peek out from behind an open window.</summary>
public sealed class VisorLayer : Component
{
    [Wired] internal UiCanvas canvas;
    [Wired] internal UiGroup group;

    /// <summary>From this order on, a layer lies in front of the windows.</summary>
    internal int windowOrder;

    protected override void OnLateFrame() => group.Alpha = HUDManager.IsCovered && canvas.Order < windowOrder ? 0 : 1;

    protected override void OnBeforeRender()
    {
        if (HudVisor.Current is { } visor)
            Transform.Pose = visor.Transform.Pose;
    }
}
