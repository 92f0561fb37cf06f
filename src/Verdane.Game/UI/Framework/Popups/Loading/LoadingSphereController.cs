namespace Verdane.Game.UI;

/// <summary>The loading cover of a headset: a sphere around the player's head.</summary>
public sealed class LoadingSphereController : PopupWindow<LoadingWindowData>
{
    [Wired] internal Transform sphere;

    public override PopupType PopupType => PopupType.Loading;

    protected override void Show(LoadingWindowData data) => SurroundCamera();

    protected override void OnPhysicsStep() => SurroundCamera();

    private void SurroundCamera()
    {
        if (GameplayCamera.Current is { } camera)
            sphere.Position = camera.Transform.Position;
    }
}
