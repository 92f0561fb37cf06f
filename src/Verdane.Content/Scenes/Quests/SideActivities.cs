/*
 * Puts switchboards and climbs at the island's anchors and decides what unlocks each kind of side
 * activity. Add places the controller and the spots, each with its own SideActivitySpotData. Link
 * must follow, as it finds that controller and collects the spots in the scene by type. Its local
 * function Unlock then adds one unlocker per type and, where a map tag is given, the areas and map
 * marks that the unlocker looks after.
 */
namespace Verdane.Content.Scenes;

/// <summary>Places the switchboards and climbs, and opens each kind of side activity when its time has come.</summary>
internal static class SideActivities
{
    /// <summary>
    /// Made once and kept. Spots asks for as many entries as there are anchors of the kind, so Add
    /// can use an anchor's index to pick its data. Both have to go by the same AnchorKind.
    /// </summary>
    private static SideActivitySpotData[] Switchboards =>
        field ??= Spots(SideActivityType.ShortCircuitSwitchboard, AnchorKind.Switchboard, SideSpots.FirstSwitchboard);

    private static SideActivitySpotData[] Climbs =>
        field ??= Spots(SideActivityType.Climbing, AnchorKind.ClimbingWall, SideSpots.FirstClimb);

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Side activities");
        root.Add(new SideActivitiesController { sideActivityMilestones = Milestones.All });
        foreach (var (index, anchor) in Island.Anchors(AnchorKind.Switchboard).Index())
            AddSwitchboard(root.Child("Switchboard").At(anchor.Pose), Switchboards[index]);

        foreach (var (index, anchor) in Island.Anchors(AnchorKind.ClimbingWall).Index())
            AddClimb(root.Child("Climb").At(anchor.Pose), Climbs[index]);
    }

    public static void Link(SceneDraft scene)
    {
        var root = scene.Find<SideActivitiesController>().Object;
        // ToLookup collects the spots right here. The nest spot added to the root below is
        // therefore not among them, which does not matter to its Unlock call, as that has no map
        // tag.
        var spots = scene.FindAll<SideActivitySpotController>().ToLookup(spot => spot.spotData.type);

        // A nest is on the map for as long as it stands, whether or not it still counts.
        Unlock(SideActivityType.DestroyingNests, new SideActivityUnlockByQuestController
        {
            requiredQuest = SouthChapter.BadSeed.Quest,
            firstSideActivitySpotController = AddSpot(root, Nests.StorySpot),
        });
        Unlock(SideActivityType.ShortCircuitSwitchboard,
            new SideActivityUnlockByQuestController { requiredQuest = SouthChapter.LiveWire.Quest }, GameTags.Usable);
        // The plain unlocker: unlike the others, it is given no quest or item to wait for.
        Unlock(SideActivityType.Climbing, new SideActivityUnlockController(), GameTags.ClimbSpot);

        // One mark for a whole field, since the finds in it are for the detector to show.
        Unlock(SideActivityType.MetalDetector, new SideActivityUnlockByItemController { requiredItem = GameItems.MetalDetector },
            GameTags.DetectionArea, find => find.Object.Parent!);
        Unlock(SideActivityType.TreasureHunt, new SideActivityUnlockByQuestController { requiredQuest = HavenChapter.LastStop.Quest });

        // Without a map tag only the unlocker is added. Without areaOf each spot's own object
        // forms a group, so each gets its own mark.
        void Unlock(SideActivityType type, SideActivityUnlockController unlocker, GameTags? mapTag = null,
            Func<SideActivitySpotController, SceneObject>? areaOf = null)
        {
            unlocker.type = type;
            root.Add(unlocker);
            if (mapTag is not { } tag)
                return;

            // A type with no spots gives no groups, so no mark is made and the division below
            // never meets a count of zero. The mark goes to the average position: finds at x 0, 4
            // and 11 put it at x 5.
            foreach (var group in spots[type].GroupBy(areaOf ?? (spot => spot.Object)))
            {
                var middle = group.Aggregate(Vector3.Zero, (sum, spot) => sum + spot.Transform.Position) / group.Count();
                var mark = root.Child($"SideActivity {group.Key.Name}, {Places.At(middle) ?? Places.Wilds}").At(middle).Tagged(tag);
                var area = mark.Add(new SideActivityAreaController { activityType = type, sideActivitySpots = [.. group] });
                // The map agent starts switched off and is handed to the unlocker together with
                // its area.
                unlocker.sideActivities.Add(new(area, mark.Add(new MapAgent { Enabled = false })));
            }
        }
    }

    private static SideActivitySpotData[] Spots(SideActivityType type, AnchorKind kind, int firstId) =>
        SideSpots.Make(type, firstId, Island.Anchors(kind).Count);

    private static SideActivitySpotController AddSpot(SceneObject root, SideActivitySpotData spot) =>
        root.Add(new SideActivitySpotController { spotData = spot, shouldDisableAreaAfterCompletetion = false });

    private static void AddSwitchboard(SceneObject root, SideActivitySpotData spot)
    {
        root.Add(Machines.Switchboard.Shut);
        var lamp = root.Child("Lamp", Machines.Switchboard.Body.Mark(PropMarks.Lamp)).Scaled(1.6f);
        // The zone sits 1 above the board's foot and the capsule's centre 2 above that, so with a
        // height of 8 it reaches from -1 to 7.
        var zone = root.Child("Contacts").At(0, 1, 0);

        // A throw cannot be aimed short, so one that passes over the board counts too.
        zone.Add(new CapsuleCollider { Radius = 1.6f, Height = 8, Center = new(0, 2, 0), IsTrigger = true });
        FrontEnd.Current.Fittings.AddThrowTarget(root.Child("Mark").At(0, 0, 0.8f), GameItems.Snowball);
        // Only snowballs count as a hit, so the throw target above and the ice box below have to
        // deal in the same item.
        root.Add(new SideActivityTriggerEventsEffects
        {
            triggerEvents = zone.Add(new InterfaceTriggerEventsNetworked()),
            sideActivitySpotController = AddSpot(root, spot),
            allowedObjectTypes = [TriggerEventsDetectableObjectType.Snowball],
            rendererToChangeColor = lamp.Add(Machines.Indicator),
            enabledColor = Palette.Red,
            disabledColor = Palette.Green,
            particleOnDisable = WorldEffects.ShortCircuit(zone),
            audioEmiter = root.Add(new AudioEmiter { audioSettings = new AudioData { AudioClip = PropSounds.Sparks[0] } }),
        });

        // No snow falls here, so Madison has left frost from the cold store at each board.
        var spots = Island.ClearSpots(root.Transform.ToWorldPoint(Vector3.UnitZ * 6), radius: 4, count: 1, seed: spot.Id);
        var iceBox = root.Child("Ice box");
        // The spot is a world position, so it is set on the transform and not through At, which
        // places a child relative to its parent.
        iceBox.Transform.Position = spots[0];
        iceBox.Add(QuestProps.IceBox);
        iceBox.Add(new QuestItemSupply { item = GameItems.Snowball, points = [spots[0] + new Vector3(0.7f, 0.2f, 0)] });
    }

    private static void AddClimb(SceneObject root, SideActivitySpotData spot)
    {
        // Summit and foot are both set down on the ground, 8 ahead of the anchor and close to it.
        // The foot is turned half round against the anchor.
        var summit = root.Child("Summit");
        summit.Transform.Position = Island.OnGround(root.Transform.ToWorldPoint(Vector3.UnitZ * 8));
        summit.Child("Flag").At(1, 0, 0).Add(QuestProps.SummitFlag);
        var foot = root.Child("Foot");
        foot.Transform.Pose =
            new Pose(Island.OnGround(root.Transform.ToWorldPoint(Vector3.Back)), root.Transform.Rotation * Quaternion.FromYaw(180));
        var holds = foot.AddUsable(new PointerTarget(), "Prop_ClimbingWall", Icons.ArrowUp, InteractionType.None, height: 2);
        var route = root.Add(new ClimbingRoute { holds = holds, top = summit.Transform });
        // Reaching the top is what completes the spot; the spot controller is created here, once,
        // and its save method is hooked to the route.
        route.OnClimbed.Wire(AddSpot(root, spot).SaveCompletedSpot);
        // The anchor does not say which wall model belongs to it, so the nearest one is taken and
        // given the holds.
        var walls = Island.PosesOf(IndustrialProps.ClimbingWall);
        FrontEnd.Current.Fittings.AddHolds(route, walls.MinBy(wall => Vector3.Distance(wall.Position, root.Transform.Position)));
    }
}
