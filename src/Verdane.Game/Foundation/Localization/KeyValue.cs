namespace Verdane.Game.Foundation;

/// <summary>One text of a language.</summary>
public readonly record struct KeyValue(string Key, string Value);
