namespace Verdane.Game.Hud;

/// <summary>Keeps a graphic in the world looking as large as it would from <see cref="targetDistance"/>.</summary>
public sealed class ConstantSizeScaler : Component
{
    [Wired] internal Transform targetGraphic;
    internal float targetDistance = 1;

    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
            targetGraphic.LocalScale = new Vector3(Vector3.Distance(camera.Transform.Position, targetGraphic.Position) / targetDistance);
    }
}
