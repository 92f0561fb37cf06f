namespace Verdane.Engine.Input;

/// <summary>The connected controls that some paths lead to. The one actuated furthest speaks for all.</summary>
internal sealed class ControlSet(IEnumerable<string> paths)
{
    private readonly ControlPath[] parsed = [.. paths.Select(ControlPath.Parse)];
    private readonly List<InputControl> controls = [];

    public bool Contains(InputControl control) => controls.Contains(control);

    public void Resolve(ReadOnlySpan<InputDevice> devices)
    {
        controls.Clear();
        foreach (var path in parsed)
            path.Collect(devices, controls);
    }

    /// <summary>Null when all of them are at rest.</summary>
    public InputControl? Strongest()
    {
        InputControl? strongest = null;
        foreach (var control in controls)
        {
            if (!ActionRouter.Mutes(control) && control.Value.Magnitude > (strongest?.Value.Magnitude ?? 0))
                strongest = control;
        }

        return strongest;
    }
}
