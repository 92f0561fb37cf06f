using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// The networked objects of a room: who has authority over each, and its latest state. Messages about an object that is gone, or from a
/// player who has just lost authority, are ordinary races and are dropped without blame.
/// </summary>
internal sealed class RoomObjects(Roster members)
{
    private readonly Dictionary<uint, ObjectRecord> records = [];
    private readonly StateChanges differences = new();
    private readonly WireWriter message = new();
    private readonly ObjectBudget budget = new(members);

    public IEnumerable<int> Spawners => records.Keys.Select(ObjectIds.SpawnerOf);

    public ObjectRecord? Find(uint id) => records.GetValueOrDefault(id);

    public void SendAll(Client newcomer)
    {
        foreach (var record in records.Values)
            newcomer.Send(Describe(record));
    }

    public void Spawn(Member sender, ObjectRecord record)
    {
        // Whoever opened the room says what its scene holds, however late they have loaded it, and so does who inherits the room.
        var isInScene = ObjectIds.IsInScene(record.Id);
        if (isInScene && (sender.Player != members.Master || records.ContainsKey(record.Id)))
            return;

        var isValid = isInScene
            ? record is { Template: ObjectRecord.NoTemplate, NestedCount: 0, Succession: Succession.Master }
            : ObjectIds.SpawnerOf(record.Id) == sender.Player && !records.ContainsKey(record.Id) && OwnsNested(record, sender.Player);
        if (!isValid)
            throw new WireException("an object was spawned under an id that is not free for it");
        if (IsFigure(record) && records.ContainsKey(sender.Figure))
            throw new WireException("a player spawned a second figure");

        record.Authority = sender.Player;
        record.Term = 0;
        var isTaken = isInScene ? budget.TryTakeForScene(record) : HasNested(record) && TryMakeRoom(record, sender);
        if (!isTaken)
        {
            // Nested objects came first, and go with their root. What belongs to a scene goes on without the room.
            if (record.Template != ObjectRecord.NoTemplate)
                Refuse(sender, record);
            return;
        }

        sender.Figure = IsFigure(record) ? record.Id : sender.Figure;
        records.Add(record.Id, record);
        members.Broadcast(Describe(record), except: isInScene ? null : sender);
    }

    public void Despawn(Member sender, uint id)
    {
        // A scene has objects that the room cannot go on without, and nobody could bring them back.
        if (!ObjectIds.IsInScene(id) && Find(id) is { } record && record.Authority == sender.Player)
            Remove(record);
    }

    public void Change(Member sender, ReadOnlySpan<byte> changes)
    {
        differences.Clear();
        var reader = new WireReader(changes);
        try
        {
            for (uint id = 0; !reader.IsAtEnd;)
            {
                id = StateChanges.ReadId(ref reader, id);
                if (Find(id) is { } record && record.Authority == sender.Player)
                    differences.Forward(id, ref reader, record.Words);
                else
                    StateChanges.Apply(ref reader, []);
            }
        }
        finally
        {
            // Even when the rest is malformed: the others' copies must stay in step with what was applied here.
            if (!differences.Written.IsEmpty)
                members.Broadcast(message.Clear().Begin(FromRelay.State).Block(differences.Written), except: sender);
        }
    }

    public void RequestAuthority(Member sender, uint id, int term)
    {
        // Whoever has just inherited what they ask for is given it all the same, since others may be asking too.
        if (Find(id) is not { } record || record.Term != term || record.Succession == Succession.Never)
            return;

        // A new term answers the sender, even where the object stays whose it was.
        record.Term++;
        Pass(record, budget.TryPass(record, sender) ? sender.Player : record.Authority);
    }

    public void ReleaseAuthority(Member sender, uint id)
    {
        if (Find(id) is { } record && record.Authority == sender.Player && record.Succession != Succession.Never)
            Pass(record, 0);
    }

    /// <summary>Removes what a player has spawned who flooded the room.</summary>
    public void Clear(Tab flooder)
    {
        while (flooder.Objects.First is { Value: var oldest })
            Remove(oldest);
    }

    /// <summary>
    /// Settles what a player who has left had authority over, and what they have spawned. What they gave up and nobody has asked for since is
    /// among it: it may be an enemy or a gate, which would stand still for as long as the room lasts.
    /// </summary>
    public void Bequeath(Member leaver)
    {
        foreach (var record in records.Values.Where(record => record.LastAuthority == leaver.Player).OrderBy(PlaceInWill).ToList())
        {
            if (!records.ContainsKey(record.Id))
                continue;
            if (record.Succession == Succession.Master)
                Pass(record, members.Master);
            else if (record.Succession == Succession.Nobody)
                Pass(record, 0);
            else
                Remove(record);
        }

        foreach (var tab in leaver.Tabs)
            budget.Leave(tab).ForEach(Remove);
    }

    private static bool IsFigure(ObjectRecord record) =>
        record.Succession == Succession.Never && record.Template != ObjectRecord.NoTemplate;

    /// <summary>
    /// What lives on goes first, so that whoever sees the player vanish can clear up after them. Nested objects go last, as a root that is
    /// removed takes them along.
    /// </summary>
    private static int PlaceInWill(ObjectRecord record)
    {
        if (ObjectIds.IsInScene(record.Id))
            return 0;
        if (record.Template == ObjectRecord.NoTemplate)
            return 2;
        return record.Succession is Succession.Master or Succession.Nobody ? 0 : 1;
    }

    /// <summary>Whether a root's nested objects are its spawner's own. They end with it, so nobody may claim another player's.</summary>
    private bool OwnsNested(ObjectRecord root, int player)
    {
        for (uint i = 1; i <= root.NestedCount; i++)
        {
            if (Find(root.Id + i) is { Template: not ObjectRecord.NoTemplate } || ObjectIds.SpawnerOf(root.Id + i) != player)
                return false;
        }

        return true;
    }

    private bool HasNested(ObjectRecord root)
    {
        for (uint i = 1; i <= root.NestedCount; i++)
        {
            if (!records.ContainsKey(root.Id + i))
                return false;
        }

        return true;
    }

    /// <summary>Clears away what others store too much of. False if that is not enough, or if the sender is the one who does.</summary>
    private bool TryMakeRoom(ObjectRecord record, Member sender)
    {
        while (!budget.TryTake(record, sender.Spawned, out var hoarder))
        {
            if (hoarder is null)
                return false;

            if (hoarder.GivesWay)
            {
                ClearOldest(hoarder);
                continue;
            }

            members.Find(member => member.Spawned == hoarder)?.Client.Close(CloseReason.Flooding);
            Clear(hoarder);
            if (sender.Client.Closed is not null)
                return false;
        }

        return true;
    }

    /// <summary>Removes what was left there first, with all that is nested in it.</summary>
    private void ClearOldest(Tab tab)
    {
        for (var isRoot = false; !isRoot && tab.Objects.First is { Value: var oldest };)
        {
            isRoot = oldest.Template != ObjectRecord.NoTemplate;
            Remove(oldest);
        }
    }

    /// <summary>Takes from its spawner what the room has no place for. The others can only have heard of what is nested in it.</summary>
    private void Refuse(Member spawner, ObjectRecord root)
    {
        for (uint i = 0; i <= root.NestedCount; i++)
            members.Send(spawner, message.Clear().Begin(FromRelay.Despawned).Unsigned(root.Id + i));

        Remove(root);
    }

    /// <summary>
    /// Says whose an object is from now on. Whoever loses it needs its state too: it may have gone back and forth before they heard of that, and
    /// what they sent meanwhile may have come too late.
    /// </summary>
    private void Pass(ObjectRecord record, int authority)
    {
        var loser = authority == record.Authority ? null : members.Find(member => member.Player == record.Authority);
        record.Authority = authority;
        if (loser is not null)
            members.Send(loser, Describe(record));

        members.Broadcast(DescribeAuthority(record), except: loser);
    }

    private void Remove(ObjectRecord root)
    {
        for (uint i = 0; i <= root.NestedCount; i++)
        {
            if (!records.Remove(root.Id + i, out var record))
                continue;

            budget.Return(record);
            members.Broadcast(message.Clear().Begin(FromRelay.Despawned).Unsigned(record.Id));
        }
    }

    private WireWriter DescribeAuthority(ObjectRecord record) =>
        message.Clear().Begin(FromRelay.Authority).Unsigned(record.Id).Count(record.Authority).Signed(record.Term);

    private WireWriter Describe(ObjectRecord record)
    {
        record.Write(message.Clear().Begin(FromRelay.Object));
        return message;
    }
}
