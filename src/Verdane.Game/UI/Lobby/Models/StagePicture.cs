namespace Verdane.Game.UI;

/// <summary>Shows what a stage's camera sees. The camera draws only while its picture is on the screen.</summary>
public sealed class StagePicture : Component
{
    [Wired] internal Func<Camera> findCamera;

    private Camera? camera;

    protected override void OnLateFrame()
    {
        camera ??= findCamera();
        camera.Enabled = true;
        Require<Image>().Texture = camera.Object.IsActiveInHierarchy ? camera.Target : null;
    }

    protected override void OnDisable() => camera.OrNull()?.Enabled = false;
}
