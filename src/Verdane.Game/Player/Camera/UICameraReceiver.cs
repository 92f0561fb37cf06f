namespace Verdane.Game.Player;

/// <summary>Makes a canvas in the world turn to the camera that shows the interface.</summary>
public sealed class UICameraReceiver : Component
{
    protected override void OnStart() => Require<UiCanvas>().Viewer = CameraController.Current?.UiCamera;
}
