/*
 * Builds loose loot, ammunition and hand-held tools on a scene object, and offers steps that alter
 * an item already built. Pickup and Tool create the item's behavior through ItemParts, and Ammo
 * builds on Pickup. The other methods look up components which that work leaves on the root, so
 * they have to run after it. Foraged, and Grows through it, need the ItemGatherer that only a
 * collectable item gets.
 */
namespace Verdane.Content.Templates;

/// <summary>The templates of materials, ammunition and tools, and additions that a definition asks for with <c>With</c>.</summary>
internal static class ItemTemplates
{
    /// <summary>
    /// The least length of a model's longest side: one of 0.1 asks the front-end for an enlargement
    /// of 5, and one over 0.5 for none.
    /// </summary>
    private const float LootLength = 0.5f;

    public static readonly Model SoilMound = new("Soil mound", m =>
    {
        m.Blob(0.17f, Palette.Dirt.Tone(0.75f), 0.03f).Scale(1, 0.16f, 1).Mottle();
        // Seven steps of 51.4 degrees make 359.8, so the leaves stand evenly all round.
        for (var leaf = 0; leaf < 7; leaf++)
        {
            Plants.Frond(m, m.Range(0.15f, 0.24f), 0.032f, Palette.Leaf.Mix(Palette.LeafLight, m.Range(0, 0.8f)))
                .Turn(x: -m.Range(12, 40)).At(0, 0.02f, 0.06f).Turn(y: leaf * 51.4f);
        }
    });

    private static readonly Template Soil = new("Soil", root =>
    {
        root.Add(SoilMound);
        root.Add(new PrefabPoolElementController());
        root.Add(new DecorationDestroyer());
    });

    public static CollectableBehavior Pickup(SceneObject root, Item item, Model model)
    {
        // Collectable has to come first, as Droppable reads the destroyer and the physics
        // controller that it sets on the behavior.
        var behavior = ItemParts.Collectable(root, item, ItemParts.Show(root, model, LootLength));
        ItemParts.Droppable(root, behavior);
        return behavior;
    }

    public static void Ammo(SceneObject root, Item item, Model model, int bundle)
    {
        Pickup(root, item, model);
        // The gatherer was added by Pickup; here it is told to yield this item alone, a bundle at
        // a time.
        var gatherer = root.Require<ItemGatherer>();
        gatherer.itemsToGather = root.Add(new ItemsListComponent { items = [item] });
        gatherer.unitsPerFind = bundle;
    }

    public static void Tool(SceneObject root, Item item, Model model)
    {
        var shown = ItemParts.Show(root, model);
        ItemParts.Carried(root, item, shown, new UsableItemVR());
        // The tips hang from the shown model and so follow its scale. A model without such marks
        // gets none.
        foreach (var tip in model.MarksNamed(ItemMarks.Tip))
            shown.Child(ItemMarks.Tip, tip);
    }

    public static void Skewer(SceneObject root)
    {
        // Needs an item whose model already has a child named for the tip mark, such as Tool
        // makes.
        var skewer = root.Require<ItemBehavior>();
        FrontEnd.Current.Fittings.AddToSkewer(skewer, skewer.ModelRootTransform!.Object.Find(ItemMarks.Tip)!.Transform);
    }

    /// <summary>
    /// Makes the tip itself from the lighter model's mark, where Skewer looks for one that is
    /// there.
    /// </summary>
    public static void Lighter(SceneObject root) => FrontEnd.Current.Fittings.AddToLighter(
        root, root.Require<ItemBehavior>().ModelRootTransform!.Object.Child(ItemMarks.Tip, ToolModels.Lighter.Mark(ItemMarks.Tip)).Transform);

    public static void Hint(SceneObject root) => FrontEnd.Current.Fittings.AddToTreasureHint(root.Require<ItemBehavior>());

    /// <summary>Lets a practised gatherer get two at a time of what the fields and the woods yield.</summary>
    public static void Foraged(SceneObject root) => root.Require<ItemGatherer>().shouldIncludeGatheringBonus = true;

    /// <summary>A plant that is pulled out: it stands in a little soil.</summary>
    public static void Grows(SceneObject root)
    {
        Foraged(root);
        // Replaces the clip that Collectable chose by the item's type. Its AudioData was made for
        // this item alone, so no other item changes.
        root.Require<CollectableBehavior>().stashSound!.audioSettings.AudioClip = ItemSounds.Harvest[0];
        root.Add(new ItemDecoration
        {
            itemDestroyer = root.Require<ItemDestroyer>(), decorationsData = [new(Soil, Vector3.Zero)], groundLayers = CollisionLayers.Scenery,
        });
    }

    /// <summary>A can that empties into a generator when it is tipped over it.</summary>
    public static void Pours(SceneObject root)
    {
        // Hung from the object that holds the mesh, not from the root, so that the spout keeps to
        // the model's scale.
        var spout = root.GetInChildren<MeshVisual>()!.Object.Child("Spout", ToolModels.FuelCan.Mark(ItemMarks.Muzzle));
        var stream = WorldEffects.Pouring(spout, Palette.Gold).StartingByItself(false);
        root.Add(new FluidContainer
        {
            containerHole = spout.Transform, containerBottom = root.Transform, fillingHeightThreshold = 0.05f, pouringParticle = stream,
        });
    }
}
