/*
 * Buries two kinds of things: finds in four fields, which show only under a detector, and four
 * hoards, each announced by a hint item lying at another place. Add walks the Fields and Hunts
 * tables and pairs their entries with SideActivitySpotData by index. AddField leads through
 * AddFind to AddBuried, and a hoard goes to AddBuried directly, so both end as a stash with the
 * same digging sound.
 */
namespace Verdane.Content.Scenes;

/// <summary>What lies buried on the island: finds for the metal detector, and the treasures that hints lead to.</summary>
internal static class Treasures
{
    /// <summary>
    /// Each entry of Fields must list at least this many items, since AddField takes one for each
    /// position.
    /// </summary>
    private const int FindsPerField = 3;
    private const float FieldRadius = 16;

    private static readonly Model Mound = new("Dug earth", m =>
    {
        m.Blob(0.4f, Palette.Mud.Tone(0.85f), 0.1f, 1).Scale(1, 0.42f, 1).Mottle(0.1f);
        // Each clod is moved out by 0.3 to 0.56 and then turned about the middle, so the 22 form a
        // ring round the mound.
        for (var clod = 0; clod < 22; clod++)
        {
            var size = m.Range(0.03f, 0.1f);
            m.Blob(size, Palette.Mud.Mix(Palette.Dirt, m.Range(0, 1)), 0.25f).Scale(1, 0.7f, 1)
                .At(0, size * 0.3f, 0.3f + m.Range(0, 0.26f)).Turn(y: clod * 137);
        }
    });

    private static readonly (Place Place, Item[] Finds)[] Fields =
    [
        (Places.Shore, [GameItems.OldBoot, GameItems.Coins, GameItems.Ring]),
        (Places.Farm, [GameItems.Coins, GameItems.PocketWatch, GameItems.CoinPurse]),
        (Places.Wreck, [GameItems.Goblet, GameItems.CoinPurse, GameItems.Necklace]),
        (Places.Quarry, [GameItems.Ruby, GameItems.OldBoot, GameItems.Emerald]),
    ];

    private static readonly (Item Hint, Place HintAt, Place Burial, Item[] Hoard)[] Hunts =
    [
        (GameItems.WreckHint, Places.FuelStop, Places.Wreck, [GameItems.CoinPurse, GameItems.Goblet]),
        (GameItems.GraveyardHint, Places.Farm, Places.Graveyard, [GameItems.Necklace, GameItems.Ring]),
        (GameItems.LighthouseHint, Places.Town, Places.Lighthouse, [GameItems.GoldBar, GameItems.Coins]),
        (GameItems.StonesHint, Places.Lake, Places.Stones, [GameItems.Diamond, GameItems.Emerald]),
    ];

    /// <summary>
    /// One flat array serves all fields: the third field owns entries 6 to 8. Its length comes from
    /// Fields, which must therefore be set above it.
    /// </summary>
    private static readonly SideActivitySpotData[] FindSpots =
        SideSpots.Make(SideActivityType.MetalDetector, SideSpots.FirstFind, Fields.Length * FindsPerField);
    private static readonly SideActivitySpotData[] HoardSpots =
        SideSpots.Make(SideActivityType.TreasureHunt, SideSpots.FirstHoard, Hunts.Length);

    /// <summary>
    /// Add calls this for the treasure and TreasureSketches for its picture; the fixed seed keeps
    /// both on the same spot.
    /// </summary>
    public static Vector3 BurialAt(Place place) => Island.ClearSpots(place.Center, place.Radius * 0.6f, count: 1, seed: 31)[0];

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Treasures");
        // The span runs to the end of the array, but AddField reads only its first three entries.
        foreach (var (index, (place, finds)) in Fields.Index())
            AddField(root.Child($"Field at {place.Name}"), place, finds, FindSpots.AsSpan(index * FindsPerField));

        foreach (var (index, (hint, hintAt, burial, hoard)) in Hunts.Index())
        {
            // The hint lies within 5 metres of the arrival point, and its item must have a prefab.
            root.Child(hint.Prefab!).At(Island.ClearSpots(hintAt.Arrival.Position, radius: 5, count: 1, seed: 32)[0] + Vector3.Up * 0.2f);
            var spot = root.Child($"Treasure at {burial.Name}").At(BurialAt(burial));
            spot.Add(new TreasureHuntSpotController { spotData = HoardSpots[index], treasureHintItem = hint });
            spot.Add(Mound);
            spot.Child("Sack").At(0, 0.1f, 0).Scaled(FrontEnd.Current.Fittings.Enlarged(2)).Add(TreasureModels.LootBag);
            var target = spot.AddUsable(new PointerTarget(), "World_Treasure", Icons.Chest, InteractionType.Stash, height: 0.8f);
            AddBuried(spot, target, hoard);
        }
    }

    /// <summary>Makes an object a find that shows only under a detector.</summary>
    public static StashGatherer AddFind(SceneObject root, params Item[] items)
    {
        root.OnLayer(LayerType.Interactable).AddTrigger(radius: 0.4f);
        // Hidden at first; the handler below shows it while the target is interactable and hides
        // it again after.
        var look = root.Child("Look").Inactive();
        look.Add(Mound);
        look.Child("Glint").At(0, 0.17f, 0).Scaled(FrontEnd.Current.Fittings.Enlarged(3)).Add(TreasureModels.Coins);
        var target = root.Add(new ManualPointerTarget { customTransform = root.Child("Sight").At(0, 0.4f, 0).Transform });
        target.IsInteractableChanged += () => look.SetActive(target.IsInteractable);
        root.Add(new TopDownDetectableObject
        {
            pointerTarget = target,
            icon = Icons.Sparkle,
            nameKey = "World_BuriedFind",
            interactionType = InteractionType.Stash,
        });
        return AddBuried(root, target, items);
    }

    private static StashGatherer AddBuried(SceneObject root, PointerTarget target, Item[] items)
    {
        var gatherer = FrontEnd.Current.Fittings.AddStash(root, target);
        gatherer.items = [.. items];
        // The digging sound comes once the last item is gathered, not with each one.
        var spade = ItemParts.Sounds(root, ToolSounds.Dig);
        gatherer.OnAllItemsGathered += _ => spade.PlayRandomSound();
        return gatherer;
    }

    private static void AddField(SceneObject field, Place place, Item[] finds, ReadOnlySpan<SideActivitySpotData> spots)
    {
        var centre = place.Arrival.Position;
        var area = field.Child("Area").At(centre).OnLayer(LayerType.GameLogic).Tagged(GameTags.DetectionArea);
        // Six metres wider than the field, so the player is inside the area before reaching a find
        // at its edge.
        area.AddTrigger(FieldRadius + 6);
        foreach (var (index, position) in Island.ClearSpots(centre, FieldRadius, FindsPerField, seed: 30).Index())
        {
            var find = field.Child("Find").At(position);
            find.Add(new SideActivitySpotController { spotData = spots[index] });
            AddFind(find, finds[index]);
        }
    }
}
