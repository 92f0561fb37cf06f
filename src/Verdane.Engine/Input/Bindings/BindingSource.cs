/*
 * Reads one value from one or more control sets, according to the shape that From chose. Resolve
 * fills the sets from the devices, and Read asks each set for its strongest control and combines
 * the answers. The order of the parts is fixed by the names given in From, and Read relies on it
 * by index.
 */
namespace Verdane.Engine.Input;

/// <summary>Where a binding's raw value comes from: one path, or a composite of several.</summary>
internal sealed class BindingSource
{
    private readonly Shape shape;
    private readonly ControlSet[] parts;

    private BindingSource(Shape shape, params ControlSet[] parts)
    {
        this.shape = shape;
        this.parts = parts;
    }

    private enum Shape
    {
        Plain,
        FourWay,
        Modified,
    }

    public static BindingSource From(BindingDescription description)
    {
        if (description.Parts.Count == 0)
            return new BindingSource(Shape.Plain, new ControlSet([description.Path]));

        return description.Path.ToUpperInvariant() switch
        {
            "2DVECTOR" => new BindingSource(Shape.FourWay, Parts(description, "up", "down", "left", "right")),
            "ONEMODIFIER" => new BindingSource(Shape.Modified, Parts(description, "modifier", "binding")),
            _ => throw new FormatException("there is no such composite."),
        };
    }

    public bool Contains(InputControl control)
    {
        // The modifier's controls count too, so that letting go of the modifier also gets the
        // binding evaluated.
        foreach (var part in parts)
        {
            if (part.Contains(control))
                return true;
        }

        return false;
    }

    public void Resolve(ReadOnlySpan<InputDevice> devices)
    {
        foreach (var part in parts)
            part.Resolve(devices);
    }

    public InputValue Read(out InputControl? driver)
    {
        if (shape == Shape.FourWay)
        {
            // Same order as the names in From: up, down, left, right.
            var (up, down, left, right) = (parts[0].Strongest(), parts[1].Strongest(), parts[2].Strongest(), parts[3].Strongest());
            driver = up ?? down ?? left ?? right;
            // Directions count as 0 or 1, however far the control travels. Up and right give (1,
            // 1), scaled to about (0.71, 0.71), and opposite directions cancel out.
            return new Vector2(Travel(right) - Travel(left), Travel(up) - Travel(down)).Normalized;
        }

        var isOpen = shape == Shape.Plain || parts[0].Strongest() is { IsDown: true };
        // The last set is the only one of a plain source and the "binding" part of a modified one.
        // With the modifier up there is no driver, and the value is zero.
        driver = isOpen ? parts[^1].Strongest() : null;
        return driver?.Value ?? default;
    }

    private static float Travel(InputControl? control) => control is { IsDown: true } ? 1 : 0;

    private static ControlSet[] Parts(BindingDescription description, params string[] names)
    {
        // Parts with the same name merge into one set. A missing part gets an empty set that never
        // drives anything, while an unknown name throws.
        var paths = description.Parts.ToLookup(part => part.Name, part => part.Path, StringComparer.OrdinalIgnoreCase);
        if (paths.FirstOrDefault(part => !names.Contains(part.Key, StringComparer.OrdinalIgnoreCase)) is { } stray)
            throw new FormatException($"this composite has no part '{stray.Key}'.");

        return Array.ConvertAll(names, name => new ControlSet(paths[name]));
    }
}
