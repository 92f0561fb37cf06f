/*
 * Maps a scroll value from 0 to 1 onto the anchors of a thumb, and pointer positions back onto the
 * value. A press records where the thumb is held, and each drag move subtracts that grip before
 * setting Value, which raises Changed. SetQuietly moves the thumb without the event.
 */
namespace Verdane.Engine.UI;

/// <summary>Shows and sets how far a view is scrolled: 0 at the bottom, 1 at the top.</summary>
public class ScrollBar : Control, IDragTarget
{
    private const float ShortestThumb = 0.08f;

    private float value;
    private float grip;

    public ScrollBar() => TakesFocus = false;

    public WiredEvent<float> Changed { get; } = new();

    public UiRect? Thumb { get; set; }

    /// <summary>The share of the content that is in view, which is the thumb's share of the bar.</summary>
    public float Coverage { get; set => field = Scalar.Clamp(value, ShortestThumb, 1); } = 0.2f;

    public bool DragsAtOnce => true;

    public float Value
    {
        get => value;
        set
        {
            SetQuietly(value);
            Changed.Raise(Value);
        }
    }

    public void SetQuietly(float newValue)
    {
        value = Scalar.Clamp01(newValue);
        // The thumb travels only the part it does not cover: value 0.5 with coverage 0.2 puts it
        // from 0.4 to 0.6.
        var start = value * (1 - Coverage);
        Thumb?.AnchorMin = new Vector2(0, start);
        Thumb?.AnchorMax = new Vector2(1, start + Coverage);
    }

    public override void OnPress(UiPointer pointer)
    {
        base.OnPress(pointer);
        grip = Along(pointer) - value * (1 - Coverage);
        // A press beside the thumb takes it by its middle, so it jumps to the pointer at once.
        if (grip < 0 || grip > Coverage)
        {
            grip = Coverage / 2;
            OnDragMove(pointer);
        }
    }

    public void OnDragStart(UiPointer pointer)
    {
    }

    public void OnDragMove(UiPointer pointer)
    {
        if (IsUsable)
            Value = Scalar.Share(0, 1 - Coverage, Along(pointer) - grip);
    }

    public void OnDragEnd(UiPointer pointer)
    {
    }

    private float Along(UiPointer pointer) =>
        pointer.PointIn(Rect, out var point) ? Scalar.Share(Rect.Area.Min.Y, Rect.Area.Max.Y, point.Y) : value;
}
