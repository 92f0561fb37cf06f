/*
 * Dresses one place for Halloween, with props round each campfire and the arrival point, and a
 * ghost near the arrival. Everything hangs under one child that starts inactive and is handed to
 * the season enabler, so a new prop belongs under that child too. The spots come from fixed seeds,
 * and a prop's model, turn, size and light all follow from its index in the group.
 */
namespace Verdane.Content.Scenes;

/// <summary>Lanterns round the way into a place and round its fire, and a ghost that will not be caught.</summary>
internal static class HalloweenDressing
{
    private const int Seed = 73;
    private const float Spread = 9;
    private const int PropsInAGroup = 8;
    private const float Shyness = 3;

    /// <summary>
    /// Repeats set the mix, and the list starts over after six: a full group of eight has four
    /// lanterns, three pumpkins and one cauldron.
    /// </summary>
    private static readonly Model[] Props =
    [
        HalloweenProps.JackOLantern, HalloweenProps.Pumpkin, HalloweenProps.JackOLantern, HalloweenProps.Cauldron,
        HalloweenProps.JackOLantern, HalloweenProps.Pumpkin,
    ];

    public static void Add(SceneObject root, Place place)
    {
        var dressing = root.Child("Halloween").Inactive();
        // The group number is added to the seed, so that the groups are not laid out alike.
        foreach (var (group, anchor) in place.Anchors(AnchorKind.Campfire).Append(place.Arrival).Index())
        {
            foreach (var (index, spot) in Island.ClearSpots(anchor.Position, Spread, PropsInAGroup, Seed + group).Index())
                AddProp(SpawnZones.Mark(dressing, "Prop", new Pose(spot)), index);
        }

        // Matches only when exactly two spots are found; otherwise the place has no ghost. The
        // seed lies just below those of the groups.
        if (Island.ClearSpots(place.Arrival.Position, Spread, count: 2, Seed - 1) is [var haunt, var retreat])
            AddGhost(SpawnZones.Mark(dressing, "Ghost", new Pose(haunt)), retreat);
        root.Add(new SeasonEventObjectEnabler { seasonalObjectsList = [new(SeasonEventType.Halloween, [dressing])] });
    }

    private static void AddProp(SceneObject root, int index)
    {
        var model = Props[index % Props.Length];
        // The turn stays from 150 to 209 degrees: index 3 gives 69 % 60 = 9, so 159.
        root.Turned(150 + index * 23 % 60).Add(model);
        if (model != HalloweenProps.Cauldron)
            root.Transform.LocalEuler += new Vector3(-20, 0, 0);
        // Sizes run through 1.3, 1.55 and 1.8 by index, but a cauldron keeps its own.
        root.Scaled(model == HalloweenProps.Cauldron ? 1 : 1.3f + index % 3 * 0.25f);

        // Few lights can shine at once, so only the first of a kind gets one.
        if (index == Array.IndexOf(Props, model) && model != HalloweenProps.Pumpkin)
        {
            // That makes two lights in a full group, the lantern at index 0 and the cauldron at 3.
            var color = model == HalloweenProps.Cauldron ? Palette.Toxic : Palette.Fire;
            root.Child("Glow").At(0, 1.1f, 0.5f).Add(new PointLight { Color = color, Range = 4.5f, Intensity = 0.9f });
        }
    }

    private static void AddGhost(SceneObject root, Vector3 retreat)
    {
        root.Turned(180).Add(HalloweenProps.Ghost);
        var flight = root.Add(new MoveObjToPosition { targetPos = retreat, eulerRotation = new(0, 160, 0) });
        root.AddPlayerZone(Shyness).OnTriggerEnterEvent.Wire(flight.RunActivity);
        // Put on the parent, so that the remover is not part of what it removes.
        root.Parent!.AddRegional(new ChinaReleaseObjectRemover { objectsToRemove = [root] });
    }
}
