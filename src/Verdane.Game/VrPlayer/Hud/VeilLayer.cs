namespace Verdane.Game.VrPlayer;

/// <summary>Keeps a canvas right before the eyes, and as large as all that they see.</summary>
public sealed class VeilLayer : Component
{
    private const float Distance = 0.2f;

    [Wired] internal UiRect rect;

    protected override void OnBeforeRender()
    {
        if (Camera.Main is not { } eyes)
            return;

        var size = UiCanvas.DesignSize with { X = UiCanvas.DesignSize.Y * Display.Width / Display.Height };
        if (rect.Size != size)
            rect.Size = size;
        Transform.Pose = eyes.Transform.Pose * new Pose(Vector3.Forward * Distance, Quaternion.Identity);
        Transform.LocalScale = new Vector3(2 * eyes.HalfSizeAt(Distance).Y / size.Y);
    }
}
