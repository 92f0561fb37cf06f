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

    public void Learn(ObjectRecord record)
    {
        others.Add(record.Id);
        terms[record.Id] = record.Term;
    }

    public void Write(Deed deed, WireWriter message)
    {
        switch (deed.Kind)
        {
            case ToRelay.JoinLobby:
                Siege.Lobby.Write(message.Begin(deed.Kind));
                break;
            case ToRelay.JoinRoom:
                new JoinRequest(Siege.Lobby, Name(deed), default, Limits.PlayersInRoom, 0, []).Write(message.Begin(deed.Kind));
                break;
            case ToRelay.SetProperties:
                new RoomProperties { [RoomProperties.Level] = Name(deed) }.Write(message.Begin(deed.Kind));
                break;
            case ToRelay.Spawn:
                Spawn(deed, message);
                break;
            case ToRelay.Despawn or ToRelay.ReleaseAuthority:
                message.Begin(deed.Kind).Unsigned(Target(deed));
                break;
            case ToRelay.State:
                Change(deed);
                message.Begin(deed.Kind).Block(changes.Written);
                break;
            case ToRelay.RequestAuthority:
                var wanted = Target(deed);
                terms[wanted] = terms.GetValueOrDefault(wanted) + 1;
                message.Begin(deed.Kind).Unsigned(wanted).Signed(terms[wanted] - 1);
                break;
            case ToRelay.Call:
                var route = (byte)random.Next(Enum.GetValues<CallRoute>().Length);
                message.Begin(deed.Kind).Unsigned(Target(deed)).Byte(route).Count(random.Next(6)).Block(Bytes(deed, Limits.CallBytes));
                break;
            case ToRelay.AskReceipt:
                message.Begin(deed.Kind);
                break;
            case ToRelay.Voice:
                message.Begin(deed.Kind).Unsigned(++lastFrame).Block(Bytes(deed, Limits.VoiceFrameBytes));
                break;
            case ToRelay.ChatSignIn:
                message.Begin(deed.Kind).Name(Siege.Lobby.Region).Name(Name(deed)).Token(Guid.NewGuid());
                break;
            case ToRelay.ChatSubscribe:
                var ticket = deed.IsOwn && Welcome is not null ? Welcome.Ticket : default;
                message.Begin(deed.Kind).Name(deed.IsOwn && Welcome is not null ? Welcome.Room.Name : Name(deed)).Count(Limits.ChatHistory).Token(ticket);
                break;
            case ToRelay.ChatUnsubscribe:
                message.Begin(deed.Kind).Name(Name(deed));
                break;
            case ToRelay.ChatPublish or ToRelay.ChatPrivate:
                message.Begin(deed.Kind).Name(Name(deed)).Text(new string('\u4e00', deed.IsLarge ? Limits.ChatMessageLength : 1));
                break;
            default:
                throw new NotSupportedException($"Nobody has said here what is in a message of the kind {deed.Kind}.");
        }
    }

    private static byte[] Bytes(Deed deed, int most) => new byte[deed.IsLarge ? most : 1];

    /// <summary>Of a player, a room or a channel. There are few, so that they meet.</summary>
    private string Name(Deed deed) => $"{random.Next(20)}".PadLeft(deed.IsLarge ? 40 : 1, '\u4e00');

    /// <summary>Mostly an object that exists.</summary>
    private uint Target(Deed deed) => deed.IsOwn || others.Count == 0
        ? ObjectIds.Spawned(Welcome?.Player ?? 0, lastSerial - random.Next(Math.Clamp(lastSerial, 1, 4)))
        : others[random.Next(others.Count)];

    private void Spawn(Deed deed, WireWriter message)
    {
        var root = ObjectIds.Spawned(Welcome?.Player ?? 0, ++lastSerial);
        var nested = random.Next(20) == 0 ? random.Next(Limits.NestedObjects) : 0;
        for (var part = 1; part <= nested; part++)
            new ObjectRecord { Id = root + (uint)part, Words = [] }.Write(message.Begin(deed.Kind));

        lastSerial += nested;
        new ObjectRecord
        {
            Id = root,
            Template = 1,
            NestedCount = nested + (random.Next(50) == 0 ? 1 : 0),
            Succession = random.Next(50) == 0 ? Succession.Never : (Succession)random.Next((int)Succession.Never),
            Quota = random.Next(2) == 0 ? default : new ObjectQuota(random.Next(1, byte.MaxValue), random.Next(1, 1000), 10, random.Next(2) * 500),
            Words = deed.IsLarge ? ManyWords : [],
        }.Write(message.Begin(deed.Kind));
    }

    private void Change(Deed deed)
    {
        changes.Clear();
        for (var count = deed.IsLarge ? 20 : 1; count > 0; count--)
        {
            int[] words = [.. Enumerable.Repeat(random.Next(), deed.IsLarge ? 200 : 1)];
            changes.Add(Target(deed), words, new int[words.Length]);
        }
    }
}
