namespace Verdane.Engine.Input;

/// <summary>A way of playing, and the binding group that belongs to it.</summary>
public sealed record ControlScheme(string Name, string Group);
