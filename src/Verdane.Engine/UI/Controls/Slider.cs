namespace Verdane.Engine.UI;

/// <summary>A value in a range that is dragged, or stepped with left and right.</summary>
public class Slider : Control, IDragTarget
{
    private const float KeySteps = 20;

    private float value;

    public WiredEvent<float> Changed { get; } = new();

    /// <summary>The image that fills with the value. Its rectangle is the track that the pointer is measured on.</summary>
    public Image? Filling { get; set; }

    /// <summary>Moved across its parent with the value.</summary>
    public UiRect? Knob { get; set; }

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public bool DragsAtOnce => true;

    public float Value
    {
        get => Limited(value);
        set
        {
            var before = Value;
            SetQuietly(value);
            if (Value != before)
                Changed.Raise(Value);
        }
    }

    /// <summary>The value as a fraction of the range.</summary>
    public float Fraction { get => Scalar.Share(Min, Max, Value); set => Value = Scalar.Mix(Min, Max, value); }

    public void SetQuietly(float newValue) => value = Limited(newValue);

    public override bool Nudge(Vector2 step)
    {
        Value += step.X * (WholeNumbers ? 1 : (Max - Min) / KeySteps);
        return step.X != 0;
    }

    public override void OnPress(UiPointer pointer)
    {
        base.OnPress(pointer);
        OnDragMove(pointer);
    }

    public virtual void OnDragStart(UiPointer pointer)
    {
    }

    public virtual void OnDragMove(UiPointer pointer)
    {
        var track = Filling?.Rect ?? Rect;
        if (IsUsable && pointer.PointIn(track, out var point))
            Fraction = Scalar.Share(track.Area.Min.X, track.Area.Max.X, point.X);
    }

    public virtual void OnDragEnd(UiPointer pointer)
    {
    }

    protected override void OnBeforeRender()
    {
        base.OnBeforeRender();
        Filling?.Fill = Fraction;
        Knob?.AnchorMin = Knob.AnchorMax = new Vector2(Fraction, 0.5f);
    }

    private float Limited(float wanted) => float.IsNaN(wanted) ? Min : Scalar.Clamp(WholeNumbers ? MathF.Round(wanted) : wanted, Min, Max);
}
