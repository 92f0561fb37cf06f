namespace Verdane.Engine;

/// <summary>What the program around the engine decides.</summary>
public sealed record HostOptions(string DataFolder)
{
    /// <summary>Null keeps generated content in the data folder.</summary>
    public string? CacheFolder { get; init; }

    public bool IsDevelopmentBuild { get; init; }

    /// <summary>Every clock follows the frames, however long they really take.</summary>
    public bool VirtualClock { get; init; }

    /// <summary>Null seeds <see cref="Rng"/> differently at each start.</summary>
    public int? Seed { get; init; }

    /// <summary>The player's own, such as "en-GB"; empty if the computer doesn't say.</summary>
    public string LanguageTag { get; init; } = "";

    /// <summary>Shows a web page or a store's; null where there is no browser.</summary>
    public Action<Uri>? OpenLink { get; init; }
}
