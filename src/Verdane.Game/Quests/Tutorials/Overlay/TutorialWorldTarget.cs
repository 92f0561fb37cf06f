namespace Verdane.Game.Quests;

/// <summary>
/// Keeps a rectangle over something in the world, for a lesson to point at. It shrinks to nothing while that is out of view, where
/// the trail on the ground leads the way.
/// </summary>
public sealed class TutorialWorldTarget : Component
{
    /// <summary>The lesson's text covers the lower edge, and the HUD's buttons the upper one, where they would seem to be meant.</summary>
    private static readonly Vector2 ViewFrom = new(0.03f, 0.13f);

    private static readonly Vector2 ViewTo = new(0.97f, 0.7f);

    [Wired] internal UiRect screen;
    [Wired] internal Func<Vector3?> position;

    protected override void OnLateFrame()
    {
        if (position() is not { } target)
            return;

        var pixel = CameraController.Instance.MainCamera.ToScreen(target);
        var (from, to) = (screen.ToScreen(ViewFrom), screen.ToScreen(ViewTo));
        var isInView = pixel.Z > 0 && pixel.X > from.X && pixel.X < to.X && pixel.Y > from.Y && pixel.Y < to.Y;
        Transform.LocalScale = isInView ? Vector3.One : Vector3.Zero;
        if (isInView)
            Transform.Position = new Vector3(pixel.X, pixel.Y, 0);
    }
}
