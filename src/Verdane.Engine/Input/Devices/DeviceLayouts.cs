/*
 * Matches control paths to the kinds of device the engine can build. Each kind pairs one sample,
 * built when the table is initialised and shared by callers that check names, with a factory that
 * Make uses for a new device. Both go through Find, which throws when nothing fits.
 */
namespace Verdane.Engine.Input;

/// <summary>Every kind of device that a control path can name.</summary>
internal static class DeviceLayouts
{
    /// <summary>
    /// The first kind that fits wins, so the order matters for a path that fits several.
    /// </summary>
    private static readonly (InputDevice Sample, Func<InputDevice> Make)[] Kinds =
    [
        Kind(() => new KeyboardDevice()),
        Kind(() => new MouseDevice()),
        Kind(() => new TouchDevice()),
        Kind(() => new GamepadDevice()),
        Kind(() => new JoystickDevice()),
        Kind(() => new XrHead()),
        Kind(() => new XrHand(isLeft: true)),
        Kind(() => new XrHand(isLeft: false)),
    ];

    /// <summary>An unconnected device of the kind, to check control names against.</summary>
    public static InputDevice Sample(ControlPath path) => Find(path).Sample;

    public static InputDevice Make(ControlPath path) => Find(path).Make();

    private static (InputDevice, Func<InputDevice>) Kind(Func<InputDevice> make) => (make(), make);

    private static (InputDevice Sample, Func<InputDevice> Make) Find(ControlPath path)
    {
        // The samples are matched by the general hand layout, so a model name is swapped for it
        // first. Usage and control stay as they were.
        var general = XrHand.IsModelName(path.Layout) ? path with { Layout = XrHand.GeneralLayout } : path;
        var index = Array.FindIndex(Kinds, kind => general.Fits(kind.Sample));
        return index >= 0 ? Kinds[index] : throw new FormatException($"there is no device '{path.Layout}{path.Usage}'.");
    }
}
