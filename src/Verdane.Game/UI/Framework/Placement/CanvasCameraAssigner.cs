namespace Verdane.Game.UI;

/// <summary>Gives a canvas in the world the gameplay camera to face.</summary>
public sealed class CanvasCameraAssigner : Component
{
    [Wired] internal UiCanvas canvas;

    protected override void OnStart() => canvas.Viewer = CameraController.Current?.MainCamera;
}
