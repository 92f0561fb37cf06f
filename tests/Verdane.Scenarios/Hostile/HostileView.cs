using System.Text.Json;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>What a modified game knows of the room that it attacks.</summary>
/// <param name="Victim">The number of the player who runs the island.</param>
/// <param name="Place">Where the honest players stand.</param>
/// <param name="Examples">By template, the states of one of the room's copies and of what is nested in it.</param>
internal sealed record HostileView(int Victim, float[] Place, List<KnownPart> Parts, Dictionary<int, int[][]> Examples)
{
    private readonly Dictionary<Type, List<KnownPart>> fitting = [];

    public Vector3 Spot => new(Place);

    /// <summary>As the game of whoever runs the island sees it.</summary>
    public static HostileView Take(PlayedGame game)
    {
        var spot = game.Position;
        var view = new HostileView(game.Player.Runner.LocalPlayer.Number, [spot.X, spot.Y, spot.Z], [], []);
        foreach (var thing in game.Player.Runner.Room!.Objects.Instances)
        {
            // Whatever lies about is anybody's to take, so a call that removes it does no harm.
            var isForAnybody = thing.Object.Get<NetworkItemController>() is not null;
            for (var index = 0; !isForAnybody && thing.PartAt(index) is { } part; index++)
                view.Parts.Add(new KnownPart(thing.Id.Value, index, part.GetType().AssemblyQualifiedName!));
            if (thing.Replica!.Record.Template is not ObjectRecord.NoTemplate and var template)
                view.Examples[template] = Array.ConvertAll(thing.Family, static member => member.State.Current);
        }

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
}
