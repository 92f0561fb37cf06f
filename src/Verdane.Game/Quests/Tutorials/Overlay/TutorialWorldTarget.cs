namespace Verdane.Game.Quests;

/// <summary>
/// Keeps a rectangle over something in the world, for a lesson to point at. It shrinks towards the edge of the view, and to nothing
/// beyond it, where the trail on the ground leads the way.
/// </summary>
public sealed class TutorialWorldTarget : Component
{
    /// <summary>A frame that is drawn around the rectangle is somewhat larger.</summary>
    private const float FrameMargin = 1.15f;

    /// <summary>A smaller frame would not show what is meant.</summary>
    private const float LeastScale = 0.4f;

    /// <summary>The lesson's text covers the lower edge, and the HUD's buttons and texts the upper one, which a frame must not cross.</summary>
    private static readonly Vector2 ViewFrom = new(0.03f, 0.13f);

    private static readonly Vector2 ViewTo = new(0.97f, 0.73f);

    [Wired] internal UiRect screen;

    /// <summary>Null while there is nothing to point at.</summary>
    [Wired] internal Func<Vector3?> position;

    protected override void OnLateFrame()
    {
        var pixel = position() is { } target ? CameraController.Instance.MainCamera.ToScreen(target) : default;
        var scale = pixel.Z > 0 ? ScaleAt(pixel.XY) : 0;
        Transform.LocalScale = new Vector3(scale);
        if (scale > 0)
            Transform.Position = new Vector3(pixel.X, pixel.Y, 0);
    }

    private float ScaleAt(Vector2 centre)
    {
        var room = Vector2.Min(centre - screen.ToScreen(ViewFrom), screen.ToScreen(ViewTo) - centre);
        var pixelsPerUnit = (screen.ToScreen(Vector2.One) - screen.ToScreen(Vector2.Zero)) / screen.Size;
        var share = room / (UiRect.Of(Object).Size * pixelsPerUnit * FrameMargin / 2);
        var scale = MathF.Min(1, MathF.Min(share.X, share.Y));
        return scale < LeastScale ? 0 : scale;
    }
}
