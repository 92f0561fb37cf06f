/*
 * Supplies the item catalogue, recipes, loot and storage, and the player's reloading. Boot adds
 * what concerns items in general, some of it on the object that keeps the player's record; Map
 * adds what belongs to one visit to the island. It relies on SessionSetup having added the save
 * manager, and on an earlier area having given the player an inventory.
 */
namespace Verdane.Content.Scenes;

/// <summary>Items, loot and storage.</summary>
internal sealed class ItemsSetup : AreaSetup
{
    private const int OfferLevels = 50;

    public override IEnumerable<Template> NetTemplates() => StorageTemplates.Networked;

    public override void Boot(SceneDraft scene)
    {
        scene.Add(new ItemPrefabsCollection { listOfItems = GameItems.Catalogue, containerOfItemToDrop = SharedObjects.ItemContainer });
        scene.Add(new BackpackController { itemList = GameItems.Catalogue, roomBySkillTier = SkillTrees.BackpackRoom });
        scene.Add(new ConsumableItemController { listOfItems = GameItems.Catalogue, cooldownDuration = 3 });
        // PlayerRecord is found through the UserSaveManager, which SessionSetup adds in its own
        // Boot, before this one runs.
        scene.PlayerRecord.Add(new EquipmentSlotPreviousItemController());
        scene.PlayerRecord.Add(new ItemTypeEquipmentSlotsController { oneSlotItemTypes = GameItems.OneSlotTypes });
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        // The recipes manager gets an object of its own, and the two unlockers below join it
        // there. The known recipes are copied into a new list for each map, so what is unlocked in
        // one does not lengthen the shared list that the next starts from.
        var crafting = scene.Add(new PlayerCraftingRecipesManager
        {
            allRecipes = GameRecipes.All,
            unlockedRecipes = [.. GameRecipes.Known],
        }).Object;
        crafting.Add(new QuestCraftingRecipiesUnlocker { recipesList = GameRecipes.All });
        crafting.Add(new PvpCraftingRecipesUnlocker { recipesToUnlock = [.. GameRecipes.Pvp] });

        scene.Add(new ArrowsPoolController());
        scene.Add(new DroppedItemsLimiter());
        scene.Add(new BonusLootProvider());
        // Made before the loot controller, which needs it as its source of extra loot. The reward
        // curve is worked out ahead for OfferLevels levels.
        var offers = scene.Add(new ExtraLootForAdController
        {
            rewardGiver = new ScalableRewards().CacheCurve(OfferLevels),
            minTimeBetweenExtraLoot = 240,
            maxTimeBetweenExtraLoot = 420,
            watchedAdGoldMultiplier = 3,
            placement = AdPlacement.RewardsDoubled,
            layermask = LayersConverter.GetLayerMask(LayerType.Enemy),
        });
        scene.Add(new LootController { drops = LootBoxes.ByRarity, startingElementsInPool = 1, extraLootController = offers });

        StorageWindows.Add(scene);
        scene.Child(StorageTemplates.Stash).At(Places.Camp.Anchor(AnchorKind.Stash).Pose);
        scene.Child(StorageTemplates.Safe).At(Places.Camp.Anchor(AnchorKind.Safe).Pose);
    }

    /// <summary>
    /// InventoryController must already be on the player, since this runs in the first pass and
    /// Find throws without it.
    /// </summary>
    public override void Player(PlayerDraft player) =>
        player.Root.Add(new ReloadController { inventoryController = player.Find<InventoryController>() });
}
