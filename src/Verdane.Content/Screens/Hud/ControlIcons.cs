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

    public static ControlsSpriteAssetContainer Sheets(BuildKind build) => new() { defaultControllerButtons = Sheet(PicturesOf(build)) };

    /// <summary>The pictures for a player without a gamepad.</summary>
    public static Func<ButtonContext, Sprite> PicturesOf(BuildKind build) => build == BuildKind.Phone ? OnTouchScreen : KeySprites.Of;

    private static List<ControlsIconKeyFormatter.ContextIcon> Tags(Func<ButtonContext, string> spriteName) =>
    [
        .. Contexts.Select(
            context => new ControlsIconKeyFormatter.ContextIcon(context, $"<size=125%><sprite={spriteName(context)}></size>")),
    ];

    private static string NameOf(ButtonContext context) => $"Control{context}";

    private static SpriteSheet Sheet(Func<ButtonContext, Sprite> pictureOf)
    {
        var sheet = new SpriteSheet();
        foreach (var context in Contexts)
            sheet[NameOf(context)] = pictureOf(context);
        return sheet;
    }

    /// <summary>The picture on the on-screen button that does it.</summary>
    private static Sprite OnTouchScreen(ButtonContext context) => context switch
    {
        ButtonContext.Move or (>= ButtonContext.MoveUp and <= ButtonContext.Sprint) => Icons.PadStick,
        ButtonContext.Shoot => Icons.Ammo,
        ButtonContext.UseItem => Icons.Fist,
        ButtonContext.Aim => Icons.Crosshair,
        ButtonContext.Reload => Icons.Refresh,
        ButtonContext.OpenMenu => Icons.Menu,
        ButtonContext.OpenMap => Icons.Map,
        ButtonContext.OpenInventory => Icons.Backpack,
        ButtonContext.OpenQuest => Icons.Quest,
        ButtonContext.CloseCurrentWindow or ButtonContext.MenuBack => Icons.Close,
        ButtonContext.WeaponWheel or ButtonContext.ItemWheel or ButtonContext.OpenQuickSlots
            or ButtonContext.SwitchQuickSlots => Icons.Swap,
        ButtonContext.VoiceChat => Icons.Microphone,
        _ => Icons.Hand,
    };
}
