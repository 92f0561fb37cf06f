namespace Verdane.Game.Pellam;

/// <summary>The names of up to 32 kinds of things that sockets hold.</summary>
public sealed class PLMSocketableTags : DataAsset
{
    public const int Count = 32;

    private readonly string[] names = Enumerable.Repeat("", Count).ToArray();

    public string this[int slot]
    {
        get => names[slot];
        set => names[slot] = value;
    }

    /// <summary>-1 for a name that is not among them.</summary>
    public int GetIndex(string name) => Array.IndexOf(names, name);

    /// <summary>How many slots have a name.</summary>
    public int GetCount() => names.Count(static name => !string.IsNullOrWhiteSpace(name));

    /// <summary>All slots in order, those without a name included.</summary>
    public string[] GetNames() => [.. names];
}
