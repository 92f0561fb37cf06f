/*
 * Moves, scales and tints a sector between two looks, Normal and Highlighted, both worked out from
 * the position that Init stores. AnimateTo drops the running animation and starts another, or
 * applies the target at once when the object can't animate. Apply does all the writing.
 */
namespace Verdane.Game.Hud;

/// <summary>Lifts a wheel's sector outwards, along its own up, while it is pointed at.</summary>
public sealed class EquipmentSlotAnimator : UiComponent
{
    [Wired] internal Image background;
    internal Color normalBackground = Color.White;
    internal Color highlightBackground = Color.White;
    internal float highlightOffset = 15;
    internal float highlightScale = 1.1f;
    internal float highlightAnimationTime = 0.1f;

    private Vector2 startAnchorPosition;

    private Look Normal => new(normalBackground, startAnchorPosition, 1);
    private Look Highlighted => new(highlightBackground, startAnchorPosition + Transform.Up.XY * highlightOffset, highlightScale);

    /// <summary>
    /// Call this while the sector is at rest and before any highlight: taken from a lifted sector,
    /// the rest position would drift outwards.
    /// </summary>
    public void Init() => startAnchorPosition = Rect.Offset;

    public void Highlight() => AnimateTo(Highlighted);

    public void Unhighlight() => AnimateTo(Normal);

    public void UnhighlightWithoutAnimation() => Apply(Normal);

    private void AnimateTo(Look target)
    {
        StopRoutines();
        if (IsLive && Object.IsActiveInHierarchy)
            StartRoutine(Animate(target));
        else
            Apply(target);
    }

    private IEnumerator<Wait> Animate(Look target)
    {
        // Starting from the present look lets a half-finished lift turn back without a jump.
        var start = new Look(background.Color, Rect.Offset, Transform.LocalScale.X);
        for (var progress = 0f; progress < 1; progress += Time.Delta / highlightAnimationTime)
        {
            Apply(new Look(
                Color.Mix(start.Color, target.Color, progress),
                Vector2.Mix(start.Position, target.Position, progress),
                Scalar.Mix(start.Scale, target.Scale, progress)));
            yield return Wait.Frame;
        }

        // The loop stops short of the target: steps of 0.3 show 0, 0.3, 0.6 and 0.9, then leave at
        // 1.2.
        Apply(target);
    }

    private void Apply(Look look)
    {
        background.Color = look.Color;
        Rect.Offset = look.Position;
        Transform.LocalScale = new Vector3(look.Scale);
    }

    private readonly record struct Look(Color Color, Vector2 Position, float Scale);
}
