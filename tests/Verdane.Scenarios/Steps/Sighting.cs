using System.Text.Json;

namespace Verdane.Scenarios;

/// <summary>
/// What one game shows of the players, of what they hold and of what lies around them. Friends who stand together must see the same.
/// </summary>
internal sealed record Sighting(SortedDictionary<string, string> Facts, List<Sighting.LyingThing> Lying)
{
    private const float Reach = 8;

    /// <summary>What a friend dropped comes to rest a little elsewhere in each game.</summary>
    private const float Leeway = 0.4f;

    public static Sighting Take()
    {
        var sighting = new Sighting([], []);
        var players = NetworkPool.Instance.PlayerControllers;
        foreach (var player in players)
            sighting.Add(player);

        var held = players.SelectMany(player => HeldBy(player)).ToHashSet();
        foreach (var item in Stage.FindAll<ItemBehavior>().Where(item => !held.Contains(item) && item.GetInParents<PlayerController>() is null))
        {
            var place = item.Transform.Position;
            if (players.Any(player => Vector3.Distance(player.MovementTransformRoot.Position, place) < Reach))
                sighting.Lying.Add(new(LooksOf(item), item.Get<IItemGrabbableProperties>()?.CanBeGrabbed() == true, [place.X, place.Y, place.Z]));
        }

        return sighting;
    }

    public static Sighting Parse(string note) => JsonSerializer.Deserialize<Sighting>(note)!;

    /// <summary>Nothing if the two see the same.</summary>
    public IEnumerable<string> DifferencesFrom(Sighting other)
    {
        foreach (var subject in Facts.Keys.Union(other.Facts.Keys))
        {
            var (here, there) = (Facts.GetValueOrDefault(subject, "unknown"), other.Facts.GetValueOrDefault(subject, "unknown"));
            if (here != there)
                yield return $"{subject}: {here} | {there}";
        }

        var unmatched = other.Lying.ToList();
        foreach (var thing in Lying)
        {
            if (unmatched.Find(thing.IsSameAs) is { } same)
                unmatched.Remove(same);
            else
                yield return $"only one sees {thing}";
        }

        foreach (var thing in unmatched)
            yield return $"only the other sees {thing}";
    }

    public override string ToString() => JsonSerializer.Serialize(this);

    private static IEnumerable<ItemBehavior> HeldBy(PlayerController player) =>
        new[] { player.Inventory.DominantHandItem, player.Inventory.OffHandItem }.OfType<ItemBehavior>();

    /// <summary>The item and the parts of its model that show.</summary>
    private static string LooksOf(ItemBehavior? item) => item is null ? "nothing"
        : $"{item.ItemData.AssetName}: {string.Join(", ", item.Object.GetAllInChildren<MeshVisual>().Select(part => part.Mesh?.Name).Order())}";

    private void Add(PlayerController player)
    {
        var name = $"player {player.Authority}";
        Facts[$"{name}'s health"] = $"{player.Health.Hp:0} of {player.Health.MaxHp:0}{(player.IsAlive ? "" : ", dead")}";
        Facts[$"{name}'s better hand"] = LooksOf(player.Inventory.DominantHandItem);
        Facts[$"{name}'s other hand"] = LooksOf(player.Inventory.OffHandItem);
    }

    internal sealed record LyingThing(string Looks, bool CanBeTaken, float[] Place)
    {
        public bool IsSameAs(LyingThing other) =>
            (Looks, CanBeTaken) == (other.Looks, other.CanBeTaken) && Vector3.Distance(new(Place), new(other.Place)) < Leeway;

        public override string ToString() => $"{Looks}, {(CanBeTaken ? "free" : "taken")}, at {string.Join(' ', Place)}";
    }
}
