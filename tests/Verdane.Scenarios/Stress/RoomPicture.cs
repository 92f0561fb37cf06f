/*
 * Turns one player's view of a room into text and positions that can be compared with those of
 * others. Take fills the picture from the running game, with Add called for each spawned object,
 * and ToString and Parse carry it as JSON from one process to another. LastingDifferences takes
 * several looks, each with one picture per player, and keeps only the complaints that recur word
 * for word in all of them. It needs at least one look, and each look at least one picture.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Verdane.Scenarios;

/// <summary>All that one player sees of a room and that the others should see alike.</summary>
/// <param name="Oddities">What is wrong even if everybody agrees on it.</param>
internal sealed record RoomPicture(Dictionary<string, string> Facts, Dictionary<string, float[]> Positions, List<string> Oddities)
{
    /// <summary>A copy of an enemy walks by itself, and is only put right when it has strayed four metres.</summary>
    private const float Leeway = 5;

    /// <summary>
    /// DeclaredOnly belongs with the climb through base types in SyncedProperties. Without it,
    /// inherited properties would turn up again at each level.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Without a running connection or a game manager the picture stays empty. Compared with a full
    /// one, it then differs in each general fact.
    /// </summary>
    public static RoomPicture Take()
    {
        var picture = new RoomPicture([], [], []);
        if (RelayNetworkConnection.Runner is not { IsRunning: true } runner || GameManager.Current is not { } manager)
            return picture;

        var clock = manager.WorldCycle;
        picture.Facts["players"] = $"{string.Join(", ", runner.Players)} under {runner.Master}";
        picture.Facts["bodies"] = $"{NetworkPool.Instance.PlayerControllers.Count}";
        // Only whole quarters are compared, so 0.55 and 0.7 both give 2. Two clocks on either side
        // of a border differ for one look, which LastingDifferences drops once they agree again.
        picture.Facts["clock"] = $"quarter {(int)(clock.CurrentTime * 4)}, night {clock.IsNight}";
        picture.Facts["weather"] = $"{clock.CurrentWeatherType}, then {clock.CurrentCycle.TargetWeatherType}";
        picture.Facts["forecast"] = $"{clock.NextCycle.TargetWeatherType}";
        foreach (var shared in Stage.FindAll<NetObject>(includeInactive: true).Where(shared => shared.IsSpawned))
            picture.Add(shared, runner);
        return picture;
    }

    /// <summary>
    /// Reads back what ToString wrote, so the two must change together.
    /// </summary>
    public static RoomPicture Parse(string note) => JsonSerializer.Deserialize<RoomPicture>(note)!;

    /// <summary>Enemies never rest, so a difference only counts if it is there, and the same, each time that the players look.</summary>
    public static IEnumerable<string> LastingDifferences(List<RoomPicture[]> looks) =>
        looks.Select(Differences).Aggregate((lasting, next) => lasting.Intersect(next));

    public override string ToString() => JsonSerializer.Serialize(this);

    private static IEnumerable<string> Differences(RoomPicture[] pictures)
    {
        foreach (var oddity in pictures.SelectMany(picture => picture.Oddities))
            yield return oddity;

        foreach (var subject in pictures.SelectMany(picture => picture.Facts.Keys).Distinct())
        {
            var seen = Array.ConvertAll(pictures, picture => picture.Facts.GetValueOrDefault(subject, "nothing"));
            // Details have a slash in their key. If one player lacks an object altogether, its own
            // entry says so once, and its properties are not listed as well.
            var isDetailOfMissing = subject.Contains('/') && seen.Contains("nothing");
            if (seen.Distinct().Count() > 1 && !isDetailOfMissing)
                yield return $"{subject}: {string.Join(" | ", seen)}";
        }

        // Distances are measured from the first picture. A subject missing elsewhere is given the
        // first one's position, so its distance is 0 and its absence is left to the facts.
        foreach (var (subject, position) in pictures[0].Positions)
        {
            var elsewhere = pictures.Select(other => other.Positions.GetValueOrDefault(subject, position));
            if (elsewhere.Any(there => Vector3.Distance(new(position), new(there)) > Leeway))
                yield return $"{subject} stands in different places";
        }
    }

    private static IEnumerable<PropertyInfo> SyncedProperties(Type? type) => type is null ? []
        : type.GetProperties(Declared).Where(property => property.IsDefined(typeof(SyncedAttribute)))
            .Concat(SyncedProperties(type.BaseType));

    /// <summary>
    /// Networked objects and parts are described by their id, as that is what the players have in
    /// common. Strings are kept out of the sequence arm, which would split them into letters, and
    /// null becomes empty text.
    /// </summary>
    private static string Describe(object? value) => value switch
    {
        NetObject shared => $"{shared.Id.Value}",
        NetComponent part => Describe(part.NetObject),
        IEnumerable items and not string => string.Join(',', items.Cast<object?>().Select(Describe)),
        _ => $"{value}",
    };

    private void Add(NetObject shared, NetRunner runner)
    {
        // Pooled copies are numbered in each game's own order.
        var name = $"{shared.Object.Name.TrimEnd("0123456789".ToCharArray())} {shared.Id.Value}";
        Facts[name] = $"run by {shared.Authority}";
        // Players may all agree on an owner who has left, so no comparison would show it.
        if (!shared.Authority.IsNone && !runner.Players.Contains(shared.Authority))
            Oddities.Add($"{name} is run by a player who has gone");

        // Parts of a networked object nested in this one are left to that object's own entry. The
        // index keeps two parts of the same type apart, as in "Crate 12/0" and "Crate 12/1".
        var parts = shared.Object.GetAllInChildren<NetComponent>(includeInactive: true).Where(part => part.NetObject == shared);
        foreach (var (index, part) in parts.Index())
        {
            foreach (var property in SyncedProperties(part.GetType()))
                Facts[$"{name}/{index} {property.Name}"] = Describe(property.GetValue(part));
            if (part is Health { IsLive: true } health)
                Facts[$"{name}/{index} health"] = $"{health.Hp} of {health.MaxHp}";
            if (part is NetworkedStorageItemsController { IsOpened: true })
                Oddities.Add($"{name} is held open by nobody");
        }

        // A player's body moves by its own root, so that is preferred to the object's transform.
        var position = (shared.Get<PlayerController>()?.MovementTransformRoot ?? shared.Transform).Position;

        // Campers go about their chores for each player separately.
        if (shared.Object.IsActiveInHierarchy && shared.Get<Health>() is not { IsAlive: false } && shared.Get<NPCAgent>() is null)
            Positions[name] = [position.X, position.Y, position.Z];
    }
}
