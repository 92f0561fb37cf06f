/*
 * Draws the key pictures and keeps, for each ButtonContext in Table, one picture for keyboard and
 * mouse and one for the gamepad. Of and OnGamepad read a single side of it, while Switcher turns
 * the whole table into the entries of a TopDownControlsImageSwitcher. Static fields are set in the
 * order in which they are written, so Square has to stay ahead of the keys and the keys ahead of
 * Table; otherwise they would be read while still null.
 */
using static Verdane.Game.Hud.TopDownControlsImageSwitcher;

namespace Verdane.Content.Screens;

/// <summary>Pictures of the key and the gamepad button for everything that the game asks the player to press.</summary>
public static class KeySprites
{
    private static readonly string Square = Icons.Slab(1.5, 1.5, 21, 21, 4.5);

    private static readonly Sprite KeyW = Cap(Key.W);
    private static readonly Sprite KeyA = Cap(Key.A);
    private static readonly Sprite KeyS = Cap(Key.S);
    private static readonly Sprite KeyD = Cap(Key.D);
    private static readonly Sprite KeyF = Cap(Key.F);
    private static readonly Sprite KeyE = Cap(Key.E);
    private static readonly Sprite KeyR = Cap(Key.R);
    private static readonly Sprite KeyM = Cap(Key.M);
    private static readonly Sprite KeyN = Cap(Key.N);
    private static readonly Sprite KeyI = Cap(Key.I);
    private static readonly Sprite KeyL = Cap(Key.L);
    private static readonly Sprite KeyQ = Cap(Key.Q);
    private static readonly Sprite KeyV = Cap(Key.V);
    /// <summary>
    /// Too wide for the square cap, so it gets a slab over the full 24 units, with the sign cut out
    /// of it.
    /// </summary>
    private static readonly Sprite KeySpace = Icons.Draw(Icons.Slab(0, 6, 24, 12, 3), cut: "M5 11V14H19V11");
    private static readonly Sprite KeyShift = Cap("M12 6L6.5 12.5H9.5V17H14.5V12.5H17.5Z", "KeyShift");
    private static readonly Sprite KeyTab = Cap("M6.5 12H15M11.5 8.5L15 12L11.5 15.5M17.5 8V16", "KeyTab");
    private static readonly Sprite KeyAlt = Cap("M6 8.5H9.5L14 15.5H18M14.5 8.5H18", "KeyAlt");
    private static readonly Sprite KeyEscape = Icons.Draw(
        Icons.Slab(0, 5, 24, 14, 3.5),
        cut: "M6.6 9H3.4V15H6.6M3.4 12H6M13.6 9H11.4A1.5 1.5 0 0 0 11.4 12H12.2A1.5 1.5 0 0 1 12.2 15H10M20.8 9H20A3 3 0 0 0 20 15H20.8");

    /// <summary>
    /// Three caps in the lower row start at 0.5, 8.5 and 16.5, each 7 wide with 1 between them, and
    /// the fourth stands above the middle one.
    /// </summary>
    private static readonly Sprite KeysWasd =
        Icons.Draw(Icons.Slab(8.5, 4, 7, 7, 1.5) + string.Concat(new[] { 0.5, 8.5, 16.5 }.Select(x => Icons.Slab(x, 12, 7, 7, 1.5))));

    /// <summary>
    /// Every context needs an entry: ControlIcons asks OnGamepad for each value of the enum, and a
    /// missing one throws a KeyNotFoundException. Contexts may share pictures, as Interact and
    /// PickUp do.
    /// </summary>
    private static readonly Dictionary<ButtonContext, (Sprite Key, Sprite Pad)> Table = new()
    {
        [ButtonContext.None] = (Icons.KeyCap, Icons.Gamepad),
        [ButtonContext.Move] = (KeysWasd, Icons.PadLeftStick),
        [ButtonContext.MoveUp] = (KeyW, Icons.PadLeftStick),
        [ButtonContext.MoveDown] = (KeyS, Icons.PadLeftStick),
        [ButtonContext.MoveLeft] = (KeyA, Icons.PadLeftStick),
        [ButtonContext.MoveRight] = (KeyD, Icons.PadLeftStick),
        [ButtonContext.Sprint] = (KeyShift, Icons.PadL3),
        [ButtonContext.Interact] = (KeyF, Icons.PadSouth),
        [ButtonContext.PickUp] = (KeyF, Icons.PadSouth),
        [ButtonContext.Shoot] = (Icons.MouseLeft, Icons.PadRightTrigger),
        [ButtonContext.UseItem] = (KeyE, Icons.PadNorth),
        [ButtonContext.Aim] = (Icons.MouseRight, Icons.PadLeftTrigger),
        [ButtonContext.Reload] = (KeyR, Icons.PadWest),
        [ButtonContext.OpenMenu] = (KeyEscape, Icons.Menu),
        [ButtonContext.CloseCurrentWindow] = (KeyEscape, Icons.PadEast),
        [ButtonContext.MenuBack] = (KeyEscape, Icons.PadEast),
        [ButtonContext.OpenMap] = (KeyM, Icons.PadSelect),
        [ButtonContext.OpenInventory] = (KeyI, Icons.PadUp),
        [ButtonContext.OpenQuest] = (KeyL, Icons.PadRight),
        [ButtonContext.WeaponWheel] = (KeyQ, Icons.PadLeftShoulder),
        [ButtonContext.ItemWheel] = (KeyTab, Icons.PadRightShoulder),
        [ButtonContext.VoiceChat] = (KeyV, Icons.PadR3),
        [ButtonContext.PlaceMapMarker] = (Icons.MouseLeft, Icons.PadWest),
        [ButtonContext.ZoomMapIn] = (Icons.MouseWheel, Icons.Plus),
        [ButtonContext.ZoomMapOut] = (Icons.MouseWheel, Icons.Minus),
        [ButtonContext.SkipDialogue] = (KeySpace, Icons.PadLeft),
        [ButtonContext.OptionScrollRight] = (Icons.ArrowRight, Icons.PadCross),
        [ButtonContext.OptionScrollLeft] = (Icons.ArrowLeft, Icons.PadCross),
        [ButtonContext.RotateCamera] = (KeyN, Icons.PadRightStick),
        [ButtonContext.OpenQuickSlots] = (KeyAlt, Icons.PadRightShoulder),
        [ButtonContext.SwitchQuickSlots] = (Icons.MouseRight, Icons.PadWest),
    };

    public static Sprite Of(ButtonContext context) => Table[context].Key;

    public static Sprite OnGamepad(ButtonContext context) => Table[context].Pad;

    /// <summary>
    /// The keyboard picture is asked of the front end by context, while the gamepad's comes
    /// straight from the table. A changed Key therefore reaches the switcher only as far as
    /// PictureOf makes use of it.
    /// </summary>
    internal static TopDownControlsImageSwitcher Switcher(FrontEnd frontEnd) => new()
    {
        inputSprites =
        [
            .. Table.Select(entry => new InputContextSprite(
                entry.Key,
                [new(ControllerType.Keyboard, frontEnd.Screens.PictureOf(entry.Key)), new(ControllerType.Gamepad, entry.Value.Pad)])),
        ],
    };

    /// <summary>
    /// For keys that carry a sign; the strokes are cut out of the square cap.
    /// </summary>
    private static Sprite Cap(string strokes, string name) => Icons.Draw(Square, cut: strokes, name: name);

    /// <summary>
    /// Also registers the sprite in Markup.Sprites, as KeyW for W, and returns the same one, since
    /// an assignment yields the value assigned. Setting up the static fields is thus what makes
    /// these names available.
    /// </summary>
    private static Sprite Cap(Key key) => Markup.Sprites[$"Key{key}"] = new KeySprite(key, Square);
}
