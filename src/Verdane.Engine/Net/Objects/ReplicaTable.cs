using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>Keeps this peer's objects in step with the relay's: it sends what changed here and applies what changed elsewhere.</summary>
internal sealed class ReplicaTable(ActiveRoom room)
{
    private const int LargestStateMessage = 8 * 1024;

    private readonly Dictionary<uint, Replica> replicas = [];
    private readonly StateChanges changes = new();
    private int nextInTurn;

    public IReadOnlyCollection<Replica> All => replicas.Values;

    /// <summary>The objects that are spawned here, in the order they spawned.</summary>
    public List<NetObject> Instances { get; } = [];

    public Replica? Find(uint id) => replicas.GetValueOrDefault(id);

    /// <summary>This peer's copy of an object. If it still waits for its turn, it is needed now.</summary>
    public NetObject? CopyOf(uint id)
    {
        var replica = Find(id);
        if (replica is { Instance: null, Root: { IsWaiting: true } root })
            room.Shares.SpawnNow(root);

        return replica?.Instance;
    }

    public Replica Add(ObjectRecord record) => replicas[record.Id] = new Replica(record);

    public void Forget(uint id) => replicas.Remove(id);

    /// <summary>Visits the objects spawned now; the action may spawn and despawn others.</summary>
    public void ForEachInstance(Action<NetObject> action)
    {
        using var snapshot = ListLease<NetObject>.Take();
        snapshot.List.AddRange(Instances);
        foreach (var netObject in snapshot.List)
        {
            if (netObject.IsSpawned)
                action(netObject);
        }
    }

    /// <summary>Asks for authority. Where the room does not know the object yet, that has to wait.</summary>
    public void SendRequest(Replica replica)
    {
        if (replica.IsAnnounced)
            room.Link?.Begin(ToRelay.RequestAuthority).Unsigned(replica.Record.Id).Signed(replica.Record.Term);
    }

    /// <summary>From now on the room can be asked for the object, and what has been asked already is on its way.</summary>
    public void MarkAnnounced(Replica replica)
    {
        if (replica.IsAnnounced)
            return;

        replica.IsAnnounced = true;
        if (replica.IsRequestingAuthority)
            SendRequest(replica);
    }

    /// <summary>Sends all that has changed.</summary>
    public void SendChanges()
    {
        if (room.Link is not { } link)
            return;

        foreach (var netObject in Instances)
            AddChanges(netObject, link);

        SendBatch(link);
    }

    /// <summary>
    /// Sends what has changed since the last tick. Where the relay takes less than that, the objects have turns: only the newest state counts,
    /// and what others wait for comes first.
    /// </summary>
    public void SendTurn()
    {
        const int TurnsInCredit = 8;
        if (room.Link is not { } link)
            return;

        var creditAfter = link.Credit - link.Credit / TurnsInCredit;
        for (var left = Instances.Count; left > 0 && link.Credit - changes.Written.Length > creditAfter; left--)
        {
            nextInTurn = nextInTurn < Instances.Count ? nextInTurn : 0;
            AddChanges(Instances[nextInTurn++], link);
        }

        SendBatch(link);
    }

    /// <summary>
    /// Sends what was written before a call on an object, or its end, so that it is there when that arrives. While the relay takes little, what
    /// the others write on each tick keeps to its turn.
    /// </summary>
    public void SendChangesBefore(NetObject concerned, RelayLink link)
    {
        var sendsAll = !room.MustSave;
        foreach (var netObject in Instances)
        {
            if (sendsAll || netObject == concerned || netObject.State.HasUnsentNews)
                AddChanges(netObject, link);
        }

        SendBatch(link);
    }

    public void ReceiveChanges(ReadOnlySpan<byte> block)
    {
        var reader = new WireReader(block);
        for (uint id = 0; !reader.IsAtEnd;)
        {
            id = StateChanges.ReadId(ref reader, id);
            var replica = Find(id);
            StateChanges.Apply(ref reader, replica?.Record.Words);
            replica?.Instance?.State.Overwrite(replica.Record.Words);
        }
    }

    public void Receive(ObjectRecord record)
    {
        if (Find(record.Id) is { } known)
        {
            var (formerAuthority, formerTerm) = (known.Record.Authority, known.Record.Term);
            known.Record = record;
            Update(known, formerAuthority, formerTerm);
            MarkAnnounced(known);
            return;
        }

        CheckSpace();
        var replica = Add(record);
        if (room.HasScene && record.Template != ObjectRecord.NoTemplate)
            room.Shares.Spawn(replica);
    }

    public void ReceiveAuthority(uint id, int authority, int term)
    {
        if (Find(id) is not { } replica)
            return;

        var (formerAuthority, formerTerm) = (replica.Record.Authority, replica.Record.Term);
        (replica.Record.Authority, replica.Record.Term) = (authority, term);
        Update(replica, formerAuthority, formerTerm);
    }

    public void ReceiveDespawn(uint id)
    {
        if (replicas.Remove(id, out var replica))
        {
            replica.IsWaiting = false;

            // Nobody else can despawn what is this peer's own: the room had no place for it.
            if (replica.Record.Authority == room.LocalPlayer.Number && !replica.IsDespawning)
            {
                replica.TimesTaken++;
                room.Spawner.ReportRefusal(replica.Record);
            }

            if (replica.Instance is { } instance)
                room.Spawner.Release(instance);
        }
    }

    public void ReceiveCall(PlayerId sender, uint id, ReadOnlySpan<byte> payload)
    {
        // This peer's own calls come back to it if all are to hear them in one order.
        var share = sender == room.LocalPlayer ? null : room.Shares.Of(sender);
        var begun = Stopwatch.GetTimestamp();
        var credit = room.Credit;
        if (share?.AllowsCall(credit, room.IsCatchingUp) == false)
        {
            if (room.Excess.IsFirst(share))
                Log.Warning($"{sender} has this game do or say too much, so it leaves out some of what they ask for.");
            return;
        }

        if (CopyOf(id) is not { } target)
            return;

        IncomingCall.Run(target, sender, payload);
        share?.Charge(Stopwatch.GetElapsedTime(begun));
        share?.ChargeAnswer(credit - room.Credit);
    }

    private void Update(Replica replica, int formerAuthority, int formerTerm)
    {
        var record = replica.Record;
        var isMine = record.Authority == room.LocalPlayer.Number;

        // Only a new term answers the requests for the old one. Without it the object was inherited or given up.
        var isRefused = replica.IsRequestingAuthority && record.Term != formerTerm && !isMine;
        replica.IsRequestingAuthority &= record.Term == formerTerm;
        replica.TimesTaken += formerAuthority == room.LocalPlayer.Number && !isMine ? 1 : 0;
        replica.MustSendAll = isMine;
        replica.IsInherited = isMine && replica.Instance is null;

        if (replica.IsDespawning && !isMine)
        {
            // Someone took the object before its despawn reached the relay, so it lives on.
            replica.IsDespawning = false;
            room.Spawner.SpawnCopy(replica);
        }
        else if (replica.Instance is { } instance)
        {
            if (!NetSpawner.Fits(instance, record))
            {
                room.Spawner.Release(instance);
                return;
            }

            if (!isMine)
                instance.State.Overwrite(record.Words);
            if (record.Authority != formerAuthority || isRefused)
                room.Shares.TellOfAuthority(instance);
        }
    }

    private void AddChanges(NetObject netObject, RelayLink link)
    {
        var (replica, state) = (netObject.Replica!, netObject.State);
        if (!(state.HasUnsentWrites || replica.MustSendAll) || !netObject.HasAuthority || !replica.IsAnnounced)
            return;

        var sent = replica.Record.Words;
        if (replica.MustSendAll)
        {
            for (var index = 0; index < sent.Length; index++)
                sent[index] = ~state.Current[index];
        }

        changes.Add(replica.Record.Id, state.Current, sent);
        replica.MustSendAll = state.HasUnsentWrites = state.HasUnsentNews = false;
        if (changes.Written.Length > LargestStateMessage)
            SendBatch(link);
    }

    private void SendBatch(RelayLink link)
    {
        if (!changes.Written.IsEmpty)
            link.Begin(ToRelay.State).Block(changes.Written);

        changes.Clear();
    }

    private void CheckSpace()
    {
        // Twice the relay's limit leaves room for what is under way from here.
        if (replicas.Count > 2 * Limits.ObjectsInRoom)
            throw new WireException("the room has too many objects");
    }
}
