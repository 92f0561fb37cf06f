/*
 * Lets localized texts show a control as a picture. Formatter pairs each ButtonContext with a
 * sprite tag, and Sheets fills the sprite sheet that holds the key pictures under the same names.
 * Gamepad tags go by the name of the picture that KeySprites gives instead.
 */
namespace Verdane.Content.Screens;

/// <summary>The pictures by which texts name a control.</summary>
internal static class ControlIcons
{
    private static readonly ButtonContext[] Contexts = Enum.GetValues<ButtonContext>();

    public static ControlsIconKeyFormatter Formatter() => new()
    {
        inputIcons = Tags(NameOf),
        gamepadIcons = Tags(context => KeySprites.OnGamepad(context).Name),
    };

    public static ControlsSpriteAssetContainer Sheets(FrontEnd frontEnd) =>
        new() { defaultControllerButtons = Sheet(frontEnd.Screens.PictureOf) };

    private static List<ControlsIconKeyFormatter.ContextIcon> Tags(Func<ButtonContext, string> spriteName) =>
    [
        .. Contexts.Select(
            context => new ControlsIconKeyFormatter.ContextIcon(context, $"<size=125%><sprite={spriteName(context)}></size>")),
    ];

    /// <summary>
    /// Tags and sheet entries have to share this name, as in ControlInteract for Interact.
    /// </summary>
    private static string NameOf(ButtonContext context) => $"Control{context}";

    private static SpriteSheet Sheet(Func<ButtonContext, Sprite> pictureOf)
    {
        var sheet = new SpriteSheet();
        foreach (var context in Contexts)
            sheet[NameOf(context)] = pictureOf(context);
        return sheet;
    }
}
