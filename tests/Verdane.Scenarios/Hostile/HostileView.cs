using System.Text.Json;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>What a modified game knows of the room that it attacks.</summary>
/// <param name="Friends">The numbers of those who play there.</param>
/// <param name="Victim">Which of them runs the island.</param>
/// <param name="Place">Where they stand.</param>
/// <param name="Examples">By template, the states of one of the room's copies and of what is nested in it.</param>
internal sealed record HostileView(int[] Friends, int Victim, float[] Place, List<KnownPart> Parts, Dictionary<int, int[][]> Examples)
{
    /// <summary>From the friends, further than anybody has gone who is still in the same fight.</summary>
    private static readonly Vector3 LongWay = Vector3.Right * 1400;

    private readonly Dictionary<Type, List<KnownPart>> fitting = [];

    public Vector3 Spot => new(Place);

    /// <summary>As the game of whoever runs the island sees it.</summary>
    public static HostileView Take(PlayedGame game)
    {
        var spot = game.Position;
        var runner = game.Player.Runner;
        var view = new HostileView(
            [.. runner.Players.Select(static player => player.Number)], runner.LocalPlayer.Number, [spot.X, spot.Y, spot.Z], [], []);
        var parts = new List<NetComponent>();
        foreach (var thing in runner.Room!.Objects.Instances)
        {
            // Whatever lies about is anybody's to take, so a call that removes it does no harm.
            var isForAnybody = thing.Object.Get<NetworkItemController>() is not null;
            for (var index = 0; !isForAnybody && thing.PartAt(index) is { } part; index++)
            {
                parts.Add(part);
                view.Parts.Add(new KnownPart(thing.Id.Value, index, part.GetType().AssemblyQualifiedName!, 0, []));
            }

            if (thing.Replica!.Record.Template is not ObjectRecord.NoTemplate and var template)
                view.Examples[template] = Array.ConvertAll(thing.Family, static member => member.State.Current);
        }

        // Now that all is known, each can refer to any other.
        for (var index = 0; index < parts.Count; index++)
            view.Parts[index] = view.WithState(view.Parts[index], parts[index]);

        return view;
    }

    public static HostileView Parse(string note) => JsonSerializer.Deserialize<HostileView>(note)!;

    /// <summary>Something of the room that can stand where that type is asked for, or else anything.</summary>
    public KnownPart Refer(Type type) => Find(type) is { Count: > 0 } found ? Rng.Pick(found) : Rng.Pick(Parts);

    public List<KnownPart> Find(Type type)
    {
        if (!fitting.TryGetValue(type, out var found))
            fitting[type] = found = Parts.FindAll(part => type == typeof(NetObject) || part.Is(type));

        return found;
    }

    public override string ToString() => JsonSerializer.Serialize(this);

    private KnownPart WithState(KnownPart known, NetComponent part)
    {
        var map = new StateMap(part);
        if (part.NetObject.Replica!.Record.Succession == Succession.Never)
            return known;

        int[] state = [.. part.NetObject.State.Current];
        map.Refer(state, Refer);
        var words = state[map.Start..map.End];
        map.Place(state, Spot + LongWay);
        return known with { Start = map.Start, Words = words, Moved = state[map.Start..map.End] };
    }
}
