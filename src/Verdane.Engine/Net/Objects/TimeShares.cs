using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>
/// Spreads over the frames what the other players' games have this one do. The room's records are always up to date. Only the copies wait
/// while a player's share of the time is used up: to be spawned, or to hear what has changed about them.
/// </summary>
internal sealed class TimeShares(ActiveRoom room)
{
    private readonly List<TimeShare> shares = [];

    /// <summary>Whether an object hears just now of its spawn.</summary>
    public bool IsBeginning { get; set; }

    public TimeShare Of(PlayerId player)
    {
        foreach (var known in shares)
        {
            if (known.Player == player)
                return known;
        }

        shares.Add(new TimeShare(player));
        return shares[^1];
    }

    /// <summary>Copies what another player has spawned, after all of theirs that waits already.</summary>
    public void Spawn(Replica replica)
    {
        var share = SpawnerOf(replica);
        if (share is { Unspawned.Count: 0, AllowsSpawn: true })
        {
            SpawnNow(replica);
            return;
        }

        replica.IsWaiting = true;
        share.Unspawned.Enqueue(replica);
        for (uint index = 0; index <= replica.Record.NestedCount; index++)
            room.Objects.Find(replica.Record.Id + index)?.Root = replica;
    }

    /// <summary>
    /// Copies what somebody needs at once, as a call is for it or something refers to it. If that is an object that hears just now of its own
    /// spawn, the copy hears of its own with the next update: it may refer to another, and a long chain of them would use up the stack.
    /// </summary>
    public void SpawnNow(Replica replica)
    {
        var begun = Stopwatch.GetTimestamp();
        replica.IsWaiting = false;
        if (IsBeginning)
            room.Spawner.AttachCopy(replica);
        else
            room.Spawner.SpawnCopy(replica);

        SpawnerOf(replica).Charge(Stopwatch.GetElapsedTime(begun));
    }

    /// <summary>Has a copy hear of its new authority at once, if it may, as calls and changes of authority have one order.</summary>
    public void TellOfAuthority(NetObject copy)
    {
        copy.Replica!.HasNewAuthority = true;
        if (!copy.IsProxy || Of(copy.Authority).AllowsNews)
            Run(copy, static copy => copy.HearAuthority());
    }

    /// <summary>Has a copy hear what is new, once a frame.</summary>
    public void Tell(NetObject copy)
    {
        if (!copy.HasNews || (copy.IsProxy && copy.Replica!.IsWaiting))
            return;

        if (!copy.IsProxy || Of(copy.Authority) is { Untold.Count: 0, AllowsNews: true })
        {
            Run(copy, static copy => copy.HearNews());
            return;
        }

        copy.Replica!.IsWaiting = true;
        Of(copy.Authority).Untold.Enqueue(copy.Replica);
    }

    /// <summary>Gives everybody their share of this frame, first for what has waited.</summary>
    public void BeginFrame()
    {
        for (var index = 0; index < shares.Count; index++)
        {
            var share = shares[index];
            share.BeginFrame();
            while (share.AllowsSpawn && share.Unspawned.TryDequeue(out var unspawned))
            {
                if (unspawned is { IsWaiting: true, Instance: null })
                    SpawnNow(unspawned);
            }

            while (share.AllowsNews && share.Untold.TryDequeue(out var untold))
            {
                if (untold is not { IsWaiting: true, Instance: { } copy })
                    continue;

                untold.IsWaiting = false;
                Run(copy, static copy => copy.HearNews());
            }
        }
    }

    private TimeShare SpawnerOf(Replica replica) => Of(new PlayerId(ObjectIds.SpawnerOf(replica.Record.Id)));

    private void Run(NetObject copy, Action<NetObject> hear)
    {
        var share = copy.IsProxy ? Of(copy.Authority) : null;
        var begun = Stopwatch.GetTimestamp();
        hear(copy);
        share?.ChargeNews(Stopwatch.GetElapsedTime(begun));
    }
}
