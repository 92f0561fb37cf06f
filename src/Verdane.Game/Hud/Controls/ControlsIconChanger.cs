/*
 * Rewrites a label so that its placeholder shows the icon of one control. The localised text is
 * kept unformatted in formatableTextValue, so the icon can be put in afresh when the controller
 * changes or the component is enabled.
 */
namespace Verdane.Game.Hud;

/// <summary>Keeps one control's icon in a localised text.</summary>
public sealed class ControlsIconChanger : Component
{
    [Wired] internal Label text;
    [Wired] internal ILocalizationCallbackInvoker afterLocalization;
    internal ButtonContext context;

    /// <summary>
    /// Null until the first localisation; the label is left alone until then.
    /// </summary>
    private string? formatableTextValue;

    protected override void OnCreate() => afterLocalization.OnTextLocalized += OnTextLocalized;

    protected override void OnEnable()
    {
        DeviceDetector.OnControllerChange += RefreshFormatting;
        RefreshFormatting();
    }

    protected override void OnDisable() => DeviceDetector.OnControllerChange -= RefreshFormatting;

    private void OnTextLocalized(string localized)
    {
        formatableTextValue = localized.Replace("\\t", "\t");
        RefreshFormatting();
    }

    private void RefreshFormatting()
    {
        if (context != ButtonContext.None && formatableTextValue is not null)
            text.Text = ControlsIconKeyFormatter.Instance.Format(formatableTextValue, context);
    }
}
