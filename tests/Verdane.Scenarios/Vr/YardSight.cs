/*
 * Writes down where the lockable things and targets of a yard are, what state they are in and a
 * few counts, so that two games can be compared. Take reads the stage, ToString turns the result
 * into JSON, and Parse turns that back into a record that DifferencesFrom can hold against
 * another. Places and States share their keys, as both are written together under one name.
 */
using System.Text.Json;
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

/// <summary>How one game shows the things of the practice yard, by their network ids.</summary>
internal sealed record YardSight(SortedDictionary<string, float[]> Places, SortedDictionary<string, string> States)
{
    /// <summary>
    /// Bounds the difference of a single coordinate, not the distance between two points.
    /// </summary>
    private const float SamePlace = 0.06f;

    public static YardSight Take()
    {
        var sight = new YardSight([], []);
        foreach (var net in Stage.FindAll<NetObject>(includeInactive: true))
        {
            if (net.Object.Get<NetworkGrabLock>() is null && net.Object.Get<SharedTarget>() is null)
                continue;

            var name = $"{net.Object.Name} {net.Id}";
            var place = BodyOf(net).Inverted * net.Transform.Pose;
            // A turn on the spot leaves the first point alone but moves the second, so comparing
            // both also compares the rotation.
            var (near, far) = (place.Position, place * new Vector3(0.3f, 0.3f, 0.3f));
            // An inactive thing gets no coordinates. Zip stops at the shorter list and would pass
            // an empty one, which is why DifferencesFrom compares the lengths too.
            sight.Places[name] = net.Object.IsActive ? [near.X, near.Y, near.Z, far.X, far.Y, far.Z] : [];
            var thing = net.Object.Get<PLMGrabbable>();
            sight.States[name] = $"in {thing?.Socket?.Object.Name}, {net.Object.Get<PLMAmmo>()?.CurrentCount} rounds, "
                + $"loaded {net.Object.Get<PLMRayCastGun>()?.IsBulletChambered}";
        }

        sight.Add("Arrows", Stage.FindAll<PLMArrow>().Count(static arrow => arrow.Require<PLMStabber>().IsStabbing));
        sight.Add("Ticks", Stage.Find<SharedTicks>()!.ticks.Count(static tick => tick.IsActive));
        return sight;
    }

    public static YardSight Parse(string note) => JsonSerializer.Deserialize<YardSight>(note)!;

    /// <summary>Nothing if the two see the same.</summary>
    public string DifferencesFrom(YardSight other) => string.Join('\n', States.Keys.Union(other.States.Keys).Where(name =>
        States.GetValueOrDefault(name) != other.States.GetValueOrDefault(name)
        || !Places[name].Zip(other.Places[name]).All(static pair => MathF.Abs(pair.First - pair.Second) < SamePlace)
        || Places[name].Length != other.Places[name].Length)
        .Select(name => $"{name}: {States.GetValueOrDefault(name)} at {string.Join(' ', Places[name])} | "
            + $"{other.States.GetValueOrDefault(name)} at {string.Join(' ', other.Places[name])}"));

    /// <summary>What is worn goes along with a body, which each game bends by itself.</summary>
    private static Pose BodyOf(NetObject thing) => thing.GetInParents<PlayerController>() is { } wearer
        ? wearer.PlayerModelsController.Object.Require<BoneTree>()[BodyBone.Chest].Pose
        : Pose.Identity;

    /// <summary>
    /// With an empty place, only the count is left to compare.
    /// </summary>
    private void Add(string name, int count) => (Places[name], States[name]) = ([], $"{count}");

    public override string ToString() => JsonSerializer.Serialize(this);
}
