namespace Verdane.Content.Templates;

/// <summary>The pieces that the templates of all kinds of items are put together from.</summary>
internal static class ItemParts
{
    public static readonly LayerMask Ground =
        LayersConverter.GetLayerMask(LayerType.Default, LayerType.WorldCollision, LayerType.WorldCollisionTerrain);

    private static Fittings Fittings => FrontEnd.Current.Fittings;

    /// <summary>A child that shows a model, enlarged if need be to a length that can still be made out from far above.</summary>
    public static SceneObject Show(SceneObject root, Model model, float leastLength = 0)
    {
        var size = model.Bounds.Size;
        var enlargement = MathF.Max(1, leastLength / MathF.Max(size.X, MathF.Max(size.Y, size.Z)));
        var shown = root.Child("Model").Scaled(Fittings.ScaleOf(model, enlargement));
        shown.Add(model);
        return shown;
    }

    /// <summary>For an item that is only ever in a hand: it has a body that never falls, and nothing solid.</summary>
    public static T Carried<T>(SceneObject root, Item item, SceneObject model, T behavior) where T : ItemBehavior =>
        Behave(root, item, model, behavior, new Body { IsKinematic = true, HasGravity = false }, [], root);

    /// <summary>For an item that can lie about: it falls, is outlined, thuds, and can be picked up.</summary>
    public static CollectableBehavior Collectable(SceneObject root, Item item, SceneObject model)
    {
        var bounds = model.Require<MeshVisual>().Mesh!.Bounds;
        var scale = model.Transform.LocalScale;
        var box = root.Add(new BoxCollider { Center = bounds.Center * scale, Size = Vector3.Max(bounds.Size * scale, new Vector3(0.08f)) });
        var body = new Body { Mass = 0.6f, Drag = 0.1f, AngularDrag = 2.5f, PassesThrough = CollisionLayers.Creatures };

        // What is modelled standing on its base is held by its middle.
        var grip = MathF.Abs(bounds.Min.Y) < 0.005f ? root.Child("Grip").At(box.Center) : root;
        var behavior = Behave(root, item, model, new CollectableBehavior { shouldDisableIsKinematicOnGrab = true }, body, [box], grip);
        behavior.destroyer = root.Require<ItemDestroyer>();
        behavior.stashSound = root.Add(new AudioEmiter { audioSettings = new AudioData { AudioClip = StashSoundOf(item) } });

        root.Add(new ItemGatherer { behavior = behavior });
        root.Add(new PointerTargetHighlighter
        {
            outline = model.Add(new Outline { Width = 0 }),
            itemBehavior = behavior,
            itemInfo = root.Add(new ItemBehaviourInfo { itemBehaviour = behavior }),
        });
        Fittings.AddToCollectable(behavior, box);
        root.Add(new ItemDropSoundPlayer { player = Sounds(root, ItemSounds.Drop), sqrMagnituedsForAudioVolume = (1, 25) });
        return behavior;
    }

    /// <summary>What keeps dropped items from piling up, and the marker that shows loot from afar.</summary>
    public static void Droppable(SceneObject root, CollectableBehavior behavior)
    {
        Fittings.AddToDroppable(behavior, root.Add(new ItemAfterDropStateChanger { physicsController = behavior.itemPhysicsController }));
        root.Add(new ItemAfterTimeDisappearer { itemDestroyer = behavior.destroyer, collectableBehavior = behavior });
        root.Add(new LimitedItemDropper { behavior = behavior });

        var foot = root.Child("Loot marker");
        var marker = foot.Child("Marker").At(0, 0.4f * Fittings.Enlarged(2.5f), 0).Inactive();
        var color = GamePalette.Colors.GetRarityColor(behavior.ItemData.Rarity);
        marker.WorldPanel(0.004f * Fittings.Enlarged(2.5f), Ui.Icon(Icons.Diamond, 44).Colored(color).As(out var diamond)).FacesCamera = true;
        var glow = foot.Child("Glow").At(0, 0.05f, 0).Scaled(0.7f);
        root.Add(new DropIndicator
        {
            ui = marker,
            glow = WorldEffects.LootGlow(glow, color).StartingByItself(false),
            rotatePoint = foot.Transform,
            imagesToFade = [diamond],
            rigidbody = behavior.itemPhysicsController.Body,
            grabbableProperties = root.Get<IItemGrabbableProperties>(),
            groundLayers = Ground,
            keepsSizeFrom = Fittings.MarksKeepSizeFrom,
        });
    }

    public static RandomSoundPlayer Sounds(SceneObject owner, IReadOnlyList<SoundClip> takes) =>
        owner.Add(new RandomSoundPlayer { audioEmiter = owner.Add(new AudioEmiter()), soundsPool = takes });

    private static T Behave<T>(
        SceneObject root, Item item, SceneObject model, T behavior, Body body, List<Collider> colliders, SceneObject grip)
        where T : ItemBehavior
    {
        // Not the other children that are there already: blades and sensors have layers of their own.
        root.Layer = model.Layer = LayersConverter.GetLayerNr(LayerType.Item);
        behavior.defaultItemForPrefab = item;
        behavior.modelRootTransform = model.Transform;
        behavior.itemPhysicsController = root.Add(new ItemPhysicsController { itemRigidbody = root.Add(body), colliders = colliders });
        root.Add(behavior);
        root.Add(new ItemDestroyer { behavior = behavior });
        Fittings.AddToItem(behavior, grip.Transform);
        return behavior;
    }

    private static SoundClip StashSoundOf(Item item) => item.Type switch
    {
        ItemType.Ammo => ItemSounds.Ammunition,
        ItemType.Schematic or ItemType.TreasureHint => ItemSounds.Paper[0],
        _ => ItemSounds.Stash[item.Id % ItemSounds.Stash.Length],
    };
}
