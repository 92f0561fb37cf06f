/*
 * Parses the text of a control path and finds the controls it leads to. Parse checks the path
 * against a sample device, so a misspelt control fails when the binding is built and not silently
 * in play. Collect then gathers the matching controls from the devices it is given.
 */
using System.Text.RegularExpressions;

namespace Verdane.Engine.Input;

/// <summary>A parsed <c>&lt;Layout&gt;{Usage}/control</c>. The usage is optional, and the control may be <c>*</c>.</summary>
internal sealed partial record ControlPath(string Layout, string? Usage, string Control)
{
    private const string AnyControl = "*";

    /// <summary>
    /// "&lt;Gamepad&gt;/dpad/up" gives the layout "Gamepad", no usage and the control "dpad/up". A
    /// control in braces is stored without them.
    /// </summary>
    [GeneratedRegex(@"^<(?<layout>\w+)>(\{(?<usage>\w+)\})?/(\{(?<control>\w+)\}|(?<control>[\w/]+|\*))$")]
    private static partial Regex Syntax { get; }

    /// <exception cref="FormatException">No device could ever have such a control.</exception>
    public static ControlPath Parse(string text)
    {
        var match = Syntax.Match(text);
        if (!match.Success)
            throw new FormatException($"'{text}' is not a control path.");

        var usage = match.Groups["usage"];
        var path = new ControlPath(match.Groups["layout"].Value, usage.Success ? usage.Value : null, match.Groups["control"].Value);
        // This throws as well when no kind of device fits the layout and usage.
        var sample = DeviceLayouts.Sample(path);
        if (path.Control != AnyControl && sample.Find(path.Control) is null)
            throw new FormatException($"a {path.Layout} has no control '{path.Control}'.");

        return path;
    }

    /// <summary>
    /// A path without a usage fits every device of its layout, so one path can collect controls
    /// from several devices.
    /// </summary>
    public bool Fits(InputDevice device) =>
        device.HasLayout(Layout) && (Usage is null || Usage.Equals(device.Usage, StringComparison.OrdinalIgnoreCase));

    public void Collect(ReadOnlySpan<InputDevice> devices, List<InputControl> found)
    {
        foreach (var device in devices)
        {
            if (!Fits(device))
                continue;

            if (Control == AnyControl)
                found.AddRange(device.Controls);
            else if (device.Find(Control) is { } control)
                found.Add(control);
        }
    }
}
