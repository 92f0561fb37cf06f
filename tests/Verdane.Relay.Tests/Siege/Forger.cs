using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>Writes messages of every kind that are in order, with whatever the protocol lets a modified game put into them.</summary>
internal sealed class Forger(Random random)
{
    private static readonly int[] ManyWords = [.. Enumerable.Repeat(int.MaxValue, Limits.WordsInObject - 1)];

    private readonly StateChanges changes = new();
    private readonly List<uint> others = [];
    private readonly Dictionary<uint, int> terms = [];
    private int lastSerial;
    private uint lastFrame;

    /// <summary>What the room has said when the game came in.</summary>
    public Welcome? Welcome { get; set; }

    private int Player => Welcome?.Player ?? 0;

    public void Learn(ObjectRecord record)
    {
        others.Add(record.Id);
        terms[record.Id] = record.Term;
    }

    public void Write(Deed deed, WireWriter message)
    {
        var nestedCount = deed.Kind == ToRelay.Spawn ? SpawnNested(message) : 0;
        message.Begin(deed.Kind);
        switch (deed.Kind)
        {
            case ToRelay.JoinLobby:
                Siege.Lobby.Write(message);
                break;
            case ToRelay.JoinRoom:
                new JoinRequest(Siege.Lobby, Name(deed.IsLarge), default, Limits.PlayersInRoom, 0, []).Write(message);
                break;
            case ToRelay.SetProperties:
                new RoomProperties { [RoomProperties.Level] = Name(deed.IsLarge) }.Write(message);
                break;
            case ToRelay.Spawn:
                NewRecord(deed, nestedCount).Write(message);
                break;
            case ToRelay.Despawn or ToRelay.ReleaseAuthority:
                message.Unsigned(Target(deed));
                break;
            case ToRelay.State:
                message.Block(Changes(deed));
                break;
            case ToRelay.RequestAuthority:
                var wanted = Target(deed);
                terms[wanted] = terms.GetValueOrDefault(wanted) + 1;
                message.Unsigned(wanted).Signed(terms[wanted] - 1);
                break;
            case ToRelay.Call:
                var route = (byte)random.Next(Enum.GetValues<CallRoute>().Length);
                message.Unsigned(Target(deed)).Byte(route).Count(random.Next(6)).Block(Bytes(deed, Limits.CallBytes));
                break;
            case ToRelay.AskReceipt:
                break;
            case ToRelay.Voice:
                message.Unsigned(++lastFrame).Block(Bytes(deed, Limits.VoiceFrameBytes));
                break;
            case ToRelay.ChatSignIn:
                message.Name(Siege.Lobby.Region).Name(Name(deed.IsLarge)).Token(Guid.NewGuid());
                break;
            case ToRelay.ChatSubscribe:
                var (channel, ticket) = deed.IsOwn && Welcome is { } welcome ? (welcome.Room.Name, welcome.Ticket) : (Name(), Guid.Empty);
                message.Name(channel).Count(Limits.ChatHistory).Token(ticket);
                break;
            case ToRelay.ChatUnsubscribe:
                message.Name(Name());
                break;
            case ToRelay.ChatPublish or ToRelay.ChatPrivate:
                message.Name(Name()).Text(new string('\u4e00', deed.IsLarge ? Limits.ChatMessageLength : 1));
                break;
            default:
                throw new NotSupportedException($"Nobody has said here what is in a message of the kind {deed.Kind}.");
        }
    }

    private static byte[] Bytes(Deed deed, int most) => new byte[deed.IsLarge ? most : 1];

    /// <summary>Of a player, a room or a channel. There are few, so that they meet.</summary>
    private string Name(bool isLong = false) => $"{random.Next(4)}".PadLeft(isLong ? 40 : 1, '\u4e00');

    /// <summary>Mostly an object that exists.</summary>
    private uint Target(Deed deed) => deed.IsOwn || others.Count == 0
        ? ObjectIds.Spawned(Player, lastSerial - random.Next(Math.Clamp(lastSerial, 1, 4)))
        : others[random.Next(others.Count)];

    private int SpawnNested(WireWriter message)
    {
        var count = random.Next(20) == 0 ? random.Next(Limits.NestedObjects) : 0;
        for (var part = 1; part <= count; part++)
            new ObjectRecord { Id = ObjectIds.Spawned(Player, lastSerial + 1 + part), Words = [] }.Write(message.Begin(ToRelay.Spawn));

        return count;
    }

    private ObjectRecord NewRecord(Deed deed, int nestedCount)
    {
        var serial = lastSerial + 1;
        lastSerial += 1 + nestedCount;
        return new ObjectRecord
        {
            Id = ObjectIds.Spawned(Player, serial),
            Template = 1,

            // Now and then one claims to hold more than there is, or to be a second figure.
            NestedCount = nestedCount + (random.Next(50) == 0 ? 1 : 0),
            Succession = random.Next(50) == 0 ? Succession.Never : (Succession)random.Next((int)Succession.Never),
            Quota = random.Next(2) == 0 ? default : new ObjectQuota(random.Next(1, byte.MaxValue), random.Next(1, 1000), 10, random.Next(2) * 500),
            Words = deed.IsLarge ? ManyWords : [],
        };
    }

    private ReadOnlySpan<byte> Changes(Deed deed)
    {
        changes.Clear();
        for (var count = deed.IsLarge ? 20 : 1; count > 0; count--)
        {
            int[] words = [.. Enumerable.Repeat(random.Next(), deed.IsLarge ? 200 : 1)];
            changes.Add(Target(deed), words, new int[words.Length]);
        }

        return changes.Written;
    }
}
