/*
 * Reads a Slider, or else a Gauge, and writes its value in the chosen style. A slider's changes
 * arrive through UpdateText while this is enabled; a gauge is read on enabling, and after that
 * only when something calls UpdateText.
 */
namespace Verdane.Game.UI;

/// <summary>Writes out the value of the slider or bar on its object.</summary>
public sealed class SliderWithChangeableText : Component
{
    [Wired] internal Label text;
    internal float valueMultiplier = 1;
    internal DisplayStyle displayStyle;
    internal int roundingDigits = 2;

    public enum DisplayStyle
    {
        ValueWithMultiplier = 0,
        CurrentPerMax = 1,
        RoundedValueWithMultiplier = 2,
        RangePercantage = 3,
    }

    private Slider? Slider => field ??= Get<Slider>();

    private (float Value, float Max, float Fraction) Reading =>
        Slider is { } slider ? (slider.Value, slider.Max, slider.Fraction)
        : Get<Gauge>() is { } bar ? (bar.Value, bar.Max, bar.Fraction)
        : default;

    /// <summary>
    /// RangePercantage ignores the passed value and reads the fraction: 0.256 with a multiplier of
    /// 100 and no rounding digits gives 26.
    /// </summary>
    public void UpdateText(float value) => text.Text = displayStyle switch
    {
        DisplayStyle.ValueWithMultiplier => $"{MathF.Round(valueMultiplier * value, roundingDigits)}",
        DisplayStyle.CurrentPerMax => $"{value} / {Reading.Max}",
        DisplayStyle.RoundedValueWithMultiplier => $"{Scalar.Round(valueMultiplier * value)}",
        DisplayStyle.RangePercantage => $"{MathF.Round(valueMultiplier * Reading.Fraction, roundingDigits)}",
        _ => "undefined",
    };

    protected override void OnEnable()
    {
        Slider?.Changed.Add(UpdateText);
        // Catches up with changes made while this was disabled.
        UpdateText(Reading.Value);
    }

    protected override void OnDisable() => Slider?.Changed.Remove(UpdateText);
}
