using System.Runtime.CompilerServices;

namespace Verdane.Game.Save;

/// <summary>Puts a field or property into the save file. Keys are the file format: they must never be renamed.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class StoredAttribute(string key, [CallerLineNumber] int order = 0) : Attribute
{
    public string Key => Decorated ? $"<{key}>k__BackingField" : key;

    /// <summary>Members are written in the order of their declaration.</summary>
    public int Order => order;

    /// <summary>The number, or each number of the list, is written as <c>{"value":2}</c>.</summary>
    public bool Boxed { get; init; }

    /// <summary>The key is written in the long form that <see cref="Key"/> shows.</summary>
    public bool Decorated { get; init; }
}
