namespace Verdane.Engine.Net;

/// <summary>Makes a partial property of a <see cref="NetComponent"/> the same on every peer: the authority's value.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SyncedAttribute : Attribute
{
    /// <summary>The name of a method to call after a change. It takes nothing, or the previous value.</summary>
    public string? OnChange { get; set; }

    /// <summary>Calls <see cref="OnChange"/> only on peers without authority.</summary>
    public bool ProxiesOnly { get; set; }

    /// <summary>The step that floats, vectors and rotations are rounded to.</summary>
    public float Accuracy { get; set; } = 0.001f;

    /// <summary>The most code points in a string or items in a list; the length of an array.</summary>
    public int Capacity { get; set; }

    /// <summary>Adds a property with <c>Smooth</c> before this one's name, which on proxies glides to each new value.</summary>
    public bool Smooth { get; set; }
}
