namespace Verdane.Game.VrPlayer;

/// <summary>Hangs a widget over a thing in the world, upright in the player's view and as easy to read from further away.</summary>
public sealed class HoveringGUIPositionController : WorldGUIPositionController
{
    /// <summary>From any nearer it grows, as things do.</summary>
    private const float Nearest = 0.9f;

    [Wired] internal UiCanvas canvas;

    /// <summary>The size of a unit, for each metre away.</summary>
    internal float metresPerUnit = 0.0014f;

    private Transform? target;
    private Vector3? point;

    /// <summary>Where there is something to choose, it has to be seen all the same.</summary>
    private bool IsBehindLesson => HudVisor.Current?.Lesson is { } lesson && Camera.Main is { } eyes
        && lesson.Covers(Transform.Position, eyes) && HUDManager.Current.OrNull()?.NpcBadgeController.OpenChoice is null;

    public override void Place(Vector3 targetPosition, Quaternion? rotation = null)
    {
        point = targetPosition;
        Follow();
    }

    /// <summary>An object wins over a point, until placing at no object clears it.</summary>
    public override void Place(Transform? targetPosition)
    {
        target = targetPosition;
        Follow();
    }

    protected override void OnBeforeRender()
    {
        Follow();

        // It would peek out from behind an open window, or a lesson.
        canvas.Enabled = !HUDManager.IsCovered && !IsBehindLesson;
    }

    private void Follow()
    {
        if ((target.OrNull()?.Position ?? point) is not { } wanted || Camera.Main is not { } eyes)
            return;
        var place = OverHeads.KeepInView(wanted, eyes);
        Stand(place, eyes.Transform.Rotation);
        Transform.LocalScale = new Vector3(metresPerUnit * MathF.Max(Vector3.Distance(eyes.Transform.Position, place), Nearest));
    }
}
