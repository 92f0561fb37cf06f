namespace Verdane.Game.Hud;

/// <summary>Puts the icons of controls into the placeholders of a text.</summary>
public sealed class ControlsIconKeyFormatter : SceneSingleton<ControlsIconKeyFormatter>
{
    internal List<ContextIcon> inputIcons = [];
    internal List<ContextIcon> gamepadIcons = [];

    public string? GetIconKey(ButtonContext context)
    {
        var icons = DeviceDetector.CurrentController == ControllerType.Gamepad ? gamepadIcons : inputIcons;
        var icon = icons.Find(entry => entry.Context == context);
        if (icon is null)
            Log.Error($"No {nameof(ContextIcon)} found for {context}", this);
        return icon?.Key;
    }

    public string Format(string textToFormat, params IEnumerable<ButtonContext> contexts) =>
        string.Format(textToFormat, [.. contexts.Select(GetIconKey)]);

    /// <param name="Key">The markup that stands for the control.</param>
    public sealed record ContextIcon(ButtonContext Context, string Key);
}
