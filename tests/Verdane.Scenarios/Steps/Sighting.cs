using System.Text.Json;

namespace Verdane.Scenarios;

/// <summary>
/// What one game shows of the players, of what they hold and of what lies around them. Friends who stand together must see the same.
/// </summary>
internal sealed record Sighting(SortedDictionary<string, string> Players, List<LyingThing> Things)
{
    private const float Reach = 8;

    /// <summary>The player, and whether their better hand is meant.</summary>
    public delegate Component? ThingInHand(PlayerController player, bool isDominant);

    /// <param name="thingInHand">Where hands can hold more than the items that are equipped.</param>
    public static Sighting Take(ThingInHand? thingInHand = null)
    {
        thingInHand ??= static (player, isDominant) => player.Inventory.ItemIn(isDominant);
        var sighting = new Sighting([], []);
        var players = NetworkPool.Instance.PlayerControllers;
        var held = new HashSet<SceneObject>();
        foreach (var player in players)
        {
            var (better, other) = (thingInHand(player, true), thingInHand(player, false));
            sighting.Players[$"{player.Authority}'s health"] =
                $"{player.Health.Hp:0} of {player.Health.MaxHp:0}{(player.IsAlive ? "" : ", dead")}";
            sighting.Players[$"{player.Authority}'s better hand"] = LooksOf(better);
            sighting.Players[$"{player.Authority}'s other hand"] = LooksOf(other);
            held.UnionWith(new[] { better, other }.OfType<Component>().Select(thing => thing.Object));
        }

        foreach (var item in Stage.FindAll<ItemBehavior>())
        {
            var place = item.Transform.Position;

            // What grows is each player's own to find.
            if (!held.Contains(item.Object) && item.GetInParents<PlayerController>() is null
                && item.Get<ItemGatherer>() is not { IsSpawnedFromSpawner: true }
                && players.Any(player => Vector3.Distance(player.MovementTransformRoot.Position, place) < Reach))
            {
                sighting.Things.Add(new(LooksOf(item), StateOf(item), [place.X, place.Y, place.Z]));
            }
        }

        return sighting;
    }

    public static Sighting Parse(string note) => JsonSerializer.Deserialize<Sighting>(note)!;

    /// <summary>Nothing if the two see the same.</summary>
    public IEnumerable<string> DifferencesFrom(Sighting other)
    {
        foreach (var subject in Players.Keys.Union(other.Players.Keys))
        {
            var (here, there) = (Players.GetValueOrDefault(subject, "unknown"), other.Players.GetValueOrDefault(subject, "unknown"));
            if (here != there)
                yield return $"{subject}: {here} | {there}";
        }

        var unmatched = other.Things.ToList();
        foreach (var thing in Things)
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

    /// <summary>Its name and the parts of its model that show.</summary>
    private static string LooksOf(Component? thing) => thing is null ? "nothing"
        : $"{(thing as ItemBehavior)?.ItemData.AssetName ?? thing.Object.Name} of "
            + string.Join(", ", thing.Object.GetAllInChildren<MeshVisual>().Select(part => part.Mesh?.Name).Order());

    private static string StateOf(ItemBehavior item) =>
        item.Get<AttachableItem>() is { IsAttached: true } ? "on a skewer"
        : item.GetInParents<NetworkItemController>() is { IsGrabbed: true } taken ? $"held by {taken.Authority}"
        : item.Get<IItemGrabbableProperties>()?.CanBeGrabbed() == true ? "free to take" : "locked";
}
