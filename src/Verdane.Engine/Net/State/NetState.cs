namespace Verdane.Engine.Net;

/// <summary>The synced properties of one object, as words.</summary>
internal sealed class NetState(NetObject owner, int[] defaults, ChangeWatcher[] watchers, NetProperty[] smoothed)
{
    /// <summary>The state that the change callbacks have been told of.</summary>
    private readonly int[] noticed = new int[defaults.Length];
    private bool hasUnnoticedWrites;

    /// <summary>The template's values.</summary>
    public int[] Defaults { get; } = defaults;

    public int[] Current { get; } = new int[defaults.Length];

    /// <summary>The state before the change whose callbacks are running.</summary>
    public int[] Previous { get; } = new int[defaults.Length];

    public bool HasUnsentWrites { get; set; }

    /// <summary>Whether some of them were not made by a tick, which would make them again.</summary>
    public bool HasUnsentNews { get; set; }

    /// <summary>Whether change callbacks may have to run.</summary>
    public bool HasNews => hasUnnoticedWrites && watchers.Length > 0;

    public void MarkWritten()
    {
        hasUnnoticedWrites = HasUnsentWrites = true;
        HasUnsentNews |= !owner.Room!.IsTicking;
    }

    public void Reset(ReadOnlySpan<int> words)
    {
        words.CopyTo(Current);
        Defaults.CopyTo(noticed);
        hasUnnoticedWrites = true;
        foreach (var property in smoothed)
            property.Settle();
    }

    /// <summary>Takes the authority's state, undoing any write made here.</summary>
    public void Overwrite(ReadOnlySpan<int> words)
    {
        foreach (var property in smoothed)
            property.BeginGlide();

        words.CopyTo(Current);
        hasUnnoticedWrites = true;
    }

    public void RunChangeCallbacks()
    {
        if (!HasNews)
            return;

        hasUnnoticedWrites = false;
        noticed.CopyTo(Previous);
        Current.CopyTo(noticed);
        foreach (var watcher in watchers)
        {
            if (owner.IsSpawned && (owner.IsProxy || !watcher.ProxiesOnly) && watcher.SeesChange(Previous, noticed))
                Callbacks.Run(watcher.Callback, owner);
        }
    }
}
