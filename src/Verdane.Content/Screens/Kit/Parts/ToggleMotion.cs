namespace Verdane.Content.Screens;

/// <summary>Eases a toggle's face between off, at 0, and on, at 1.</summary>
internal sealed class ToggleMotion(Toggle toggle, Action<float> show) : Component
{
    private const float Seconds = 0.12f;

    private float? shown;

    protected override void OnDisable() => shown = null;

    protected override void OnBeforeRender()
    {
        float wanted = toggle.IsOn ? 1 : 0;
        if (shown != wanted)
        {
            shown = Scalar.Approach(shown ?? wanted, wanted, Time.UnscaledDelta / Seconds);
            show(shown.Value);
        }
    }
}
