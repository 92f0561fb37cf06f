namespace Verdane.Engine.Input;

/// <summary>Controls for on-screen buttons and sticks to write to. Actions cannot tell them from hardware.</summary>
public static class VirtualControls
{
    /// <summary>The control at a path such as <c>&lt;Gamepad&gt;/leftStick</c>, on a virtual device made at first use.</summary>
    public static InputControl At(string path)
    {
        var parsed = ControlPath.Parse(path);
        return DeviceFor(parsed).Find(parsed.Control) ?? throw new FormatException($"'{path}' does not name a single control.");
    }

    private static InputDevice DeviceFor(ControlPath path)
    {
        foreach (var device in Inputs.Connected)
        {
            if (device.IsVirtual && path.Fits(device))
                return device;
        }

        var made = DeviceLayouts.Make(path);
        made.IsVirtual = true;
        return Inputs.Connect(made);
    }
}
