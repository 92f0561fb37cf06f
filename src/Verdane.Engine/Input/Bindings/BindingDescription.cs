namespace Verdane.Engine.Input;

/// <summary>A binding as it is written down.</summary>
/// <param name="Path">A control path, or the name of a composite when there are <see cref="Parts"/>.</param>
public sealed record BindingDescription(string Path)
{
    /// <summary>A list such as <c>Press(behavior=1)</c>.</summary>
    public string Interactions { get; init; } = "";

    /// <summary>A list such as <c>StickDeadzone(min=0.1),ScaleVector2(x=10,y=10)</c>.</summary>
    public string Processors { get; init; } = "";

    /// <summary>Group names between semicolons.</summary>
    public string Groups { get; init; } = "";

    public IReadOnlyList<(string Name, string Path)> Parts { get; init; } = [];
}
