/*
 * Keeps a label in step with a slider while the component is enabled.
 */
namespace Verdane.Development;

/// <summary>Shows a slider's value in words.</summary>
public sealed class TextSetterWithSliderValue : Component
{
    [Wired] internal Slider slider;
    [Wired] internal Label textToSet;
    internal string prefix = "";
    internal string suffix = "";

    public void SetText(float value) => textToSet.Text = $"{prefix}{value}{suffix}";

    protected override void OnEnable()
    {
        slider.Changed.Add(SetText);
        // Changed reports only later moves, so the present value has to be written once here.
        SetText(slider.Value);
    }

    protected override void OnDisable() => slider.Changed.Remove(SetText);
}
