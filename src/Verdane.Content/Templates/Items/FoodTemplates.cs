/*
 * Builds items that are used up from the hand. Food, Drink and Remedy differ only in motion and
 * sound and share Consumable, while Cookable starts from Consumable and adds the states raw, baked
 * and burned. Canteen makes its own behaviour, since it is sipped from continuously. All of them
 * end up in Edible, which ties the use of the item to its sound and its destroyer.
 */
namespace Verdane.Content.Templates;

/// <summary>The templates of whatever is eaten, drunk or applied from the hand.</summary>
internal static class FoodTemplates
{
    private const float HeldLength = 0.28f;

    public static void Food(SceneObject root, Item item, Model model) =>
        Consumable(root, item, model, AnimationUseType.ConsumeSingle, SurvivorSounds.Eat);

    public static void Drink(SceneObject root, Item item, Model model) =>
        Consumable(root, item, model, AnimationUseType.DrinkSingle, SurvivorSounds.Drink);

    public static void Remedy(SceneObject root, Item item, Model model) =>
        Consumable(root, item, model, AnimationUseType.ConsumeSingle, SurvivorSounds.Bandage);

    /// <summary>
    /// Unlike the others, it counts its content as ammo and not as an amount of items, and a use
    /// takes 0.8 seconds instead of 1.2.
    /// </summary>
    public static void Canteen(SceneObject root, Item item, Model model)
    {
        var behavior = ItemParts.Carried(root, item, ItemParts.Show(root, model, HeldLength), new UsableItemVR
        {
            useTime = 0.8f,
            AnimationUseType = AnimationUseType.DrinkContinuous,
            amountType = AmountType.amountOfUse,
            usageCounter = new UsageCounterByAmmo(),
        });
        // The range runs downwards, from 1.2 to 0.85, so the pitch moves the opposite way to the
        // quantity it follows.
        Edible(root, behavior, SurvivorSounds.Drink).pitchDependency =
            root.Add(new ItemUseQuantityAudioDependency { item = behavior, pitchRange = (1.2f, 0.85f) });
    }

    /// <summary>
    /// The order raw, baked, burned holds for the items and again for the meshes below. Both lists
    /// must keep it, or a state would show the look of another.
    /// </summary>
    public static void Cookable(SceneObject root, Item item, Model model, CookedModels looks, CookedItems states)
    {
        var behavior = Consumable(root, item, model, AnimationUseType.ConsumeSingle, SurvivorSounds.Eat);
        var list = root.Add(new BakeableItemsListComponent
        {
            itemBehavior = behavior,
            bakeableItemsList = [new(BakeState.Raw, states.Raw), new(BakeState.Baked, states.Baked), new(BakeState.Burned, states.Burned)],
        });
        // The gatherer gets the same list as the baking, so both work from one set of states.
        root.Require<ItemGatherer>().itemsToGather = list;

        // The highlighter and the attachable refer to each other, so the link is closed by
        // assigning the new part here. It must be set before the front-end and BakeableItem read
        // it.
        var highlighter = root.Require<PointerTargetHighlighter>();
        highlighter.attachable = root.Add(new AttachableItem
        {
            rigidbody = behavior.ItemPhysics.Body,
            itemPhysics = behavior.ItemPhysics,
            itemAfterDropStateChanger = root.Require<ItemAfterDropStateChanger>(),
            itemHighlighter = highlighter,
        });

        FrontEnd.Current.Fittings.AddToSkewered(behavior, highlighter.attachable);

        // One child carries the frying sound and both particle effects, so they can be placed
        // together through its transform. The effects do not start by themselves and wait for
        // BakeableItem.
        var smoke = root.Child("Smoke");
        var frying = smoke.AddSpeaker(FireSounds.Frying);
        frying.Loop = true;
        root.Add(new BakeableItem
        {
            collectableBehavior = behavior,
            bakeableData = list,
            attachableItem = highlighter.attachable,
            model = behavior.ModelRootTransform!.Object.Require<MeshVisual>(),
            stateMeshes = [looks.Raw.Mesh, looks.Baked.Mesh, looks.Burned.Mesh],
            scorchedTint = Color.Hex(0xa87850),
            particles = smoke.Transform,
            bakingEffect = FireEffects.Frying(smoke).StartingByItself(false),
            burningEffect = FireEffects.Smoke(smoke, 0.25f).StartingByItself(false),
            fryingAudioSource = frying,
        });
    }

    /// <summary>
    /// Creates the behaviour first, because Droppable and Edible both build on it, and returns it
    /// so that Cookable can go on from there.
    /// </summary>
    private static CollectableBehavior Consumable(SceneObject root, Item item, Model model, AnimationUseType motion, SoundClip sound)
    {
        var behavior = ItemParts.Collectable(root, item, ItemParts.Show(root, model, HeldLength));
        ItemParts.Droppable(root, behavior);
        (behavior.useTime, behavior.AnimationUseType) = (1.2f, motion);
        (behavior.amountType, behavior.usageCounter) = (AmountType.amountOfUse, new UsageCounterByAmount());
        Edible(root, behavior, sound);
        return behavior;
    }

    /// <summary>
    /// Needs an ItemDestroyer on the root and a model on the behaviour, so the item must be
    /// assembled before. The result is returned for additions such as the canteen's pitch.
    /// </summary>
    private static EdibleItem Edible(SceneObject root, ItemBehavior behavior, SoundClip sound)
    {
        var food = root.Add(new EdibleItem
        {
            usableItemVR = behavior,
            itemModel = behavior.ModelRootTransform!.Object,
            itemDestroyer = root.Require<ItemDestroyer>(),
            consumeEmitter = root.AddSpeaker(sound),
            spawnTime = 0.5f,
        });
        FrontEnd.Current.Fittings.AddToFood(food);
        return food;
    }
}
