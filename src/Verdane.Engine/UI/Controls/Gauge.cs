namespace Verdane.Engine.UI;

/// <summary>A value in a range, shown by filling an image: a health bar, or a ring. The pointer passes through it.</summary>
public class Gauge : Component
{
    public Image? Filling { get; set => Change(ref field, value); }

    public float Min { get; set => Change(ref field, value); }

    public float Max { get; set => Change(ref field, value); } = 1;

    public float Value { get => Scalar.Clamp(field, Min, Max); set => Change(ref field, value); }

    /// <summary>The value as a fraction of the range.</summary>
    public float Fraction { get => Scalar.Share(Min, Max, Value); set => Value = Scalar.Mix(Min, Max, value); }

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        Filling?.Fill = Fraction;
    }
}
