/*
 * Tests what the backpack does with stacks, capacity, crafting, dismantling, equipment slots,
 * pooled pieces and ammunition. Tests fill the backpack through AddItem, or write to the player
 * save directly when a state must bypass the backpack's rules, and then compare amounts read back
 * from either. The save keeps uses, such as rounds and sips, per item id and rarity and not per
 * record, so records of the same kind share them. Tests that need an object in the world take it
 * from ItemPrefabsCollection, which reuses the pieces returned to it.
 */
namespace Verdane.Game.Tests.Items;

public sealed class BackpackTests : InventoryTest
{
    [Fact]
    public void AnAddIsTakenWholeUntilTheBackpackIsFull()
    {
        var warnings = 0;
        Backpack.OnBackpackFull += () => warnings++;
        Backpack.AddItem(GameItems.Scrap, 249);

        // There is still room at 249, so all 30 arrows go in. At 279 the backpack is full and the
        // herb is refused, which raises the one warning.
        Assert.True(Backpack.AddItem(GameItems.Arrow, 30));
        Assert.False(Backpack.AddItem(GameItems.GreenHerb));
        Assert.True(Backpack.AddItem(GameItems.BrassKey));
        Assert.True(Backpack.AddItem(GameItems.Cloth, 1, RewardModifiers.IgnoreLimit));
        // 280 is 249 + 30 + 1: of the key and the cloth, both accepted while full, one takes no
        // space.
        Assert.Equal((280, 1), (Backpack.GetTakenSpaceInBackpack(), warnings));
    }

    [Fact]
    public void StacksAreKeptByRarityAndNeverOverdrawn()
    {
        Backpack.AddItem(GameItems.Scrap, 4);
        Backpack.AddItem(GameItems.Scrap, 3);
        Backpack.AddItem(GameItems.Scrap, 2, rarity: RarityType.Epic);
        Backpack.AddItem(GameItems.Pistol, 3);

        // The 7 common and 2 epic pieces make 9, but removal stays within one rarity, so 8 is too
        // many and nothing is taken.
        Assert.False(Backpack.RemoveItem(GameItems.Scrap, 8));
        // Pistols do not stack, so three were added as three records. Removing one takes a single
        // record whatever the amount, which leaves two.
        Assert.True(Backpack.RemoveItem(GameItems.Pistol, 5));
        Assert.Equal([7, 2, 1, 1], PlayerSaveController.GetAllUsableItems().Select(record => record.Amount));
    }

    [Fact]
    public void ACraftTakesEveryIngredientOrNothing()
    {
        var crafting = Add(new CraftingController());
        var recipe = new CraftingRecipe
        {
            product = new(GameItems.Nails, 2),
            ingredientsLists = [new(RecipeType.Normal, [new(GameItems.Scrap, 3), new(GameItems.Knife, 2)])],
        };
        // Two common and two rare pieces together cover the 3 that the recipe needs, so
        // ingredients are counted across rarities.
        Backpack.AddItem(GameItems.Scrap, 2);
        Backpack.AddItem(GameItems.Scrap, 2, rarity: RarityType.Rare);
        Backpack.AddItem(GameItems.Knife, 3);

        // With no free unit the craft is refused, although it would free 5 units and add 2. One
        // free unit is enough.
        Backpack.BackpackCapacity = Backpack.GetTakenSpaceInBackpack();
        Assert.False(crafting.CraftItem(recipe, RecipeType.Normal));
        Backpack.BackpackCapacity++;
        Assert.True(crafting.CraftItem(recipe, RecipeType.Normal));
        // One scrap is left of the 3 needed, so this attempt must also leave the knife alone.
        Assert.False(crafting.CraftItem(recipe, RecipeType.Normal));
        Assert.Equal((1, 1, 2), (Count(GameItems.Scrap), Count(GameItems.Knife), Count(GameItems.Nails)));
    }

    [Fact]
    public void AnOverfullCanteenIsLoadedFullAndAGunKeepsItsRounds()
    {
        Item[] items = [GameItems.Canteen, GameItems.Pistol];
        // Writing to the save directly skips the limits of AddItem, so that loading has to bring
        // the values into range: the canteen drops to 10 and the pistol keeps 999.
        foreach (var item in items)
            PlayerSaveController.AddUsableItem(item.Id, 999, item.Rarity);

        Backpack.LoadBackpackData();

        var save = PlayerSaveController.CurrentPlayerSave;
        Assert.Equal([10, 999], items.Select(item => save.GetUseQuantityOfUsableItem(item.Id, item.Rarity)));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void ACraftCountsTheSipsOfEveryCanteen(int canteens, bool isEnough)
    {
        var recipe = new CraftingRecipe { ingredientsLists = [new(RecipeType.Normal, [new(GameItems.Canteen, 5)])] };
        Backpack.AddItem(GameItems.Canteen, canteens);
        // The 3 sips belong to the kind and not to one canteen. Alone they fall short of 5, while
        // a second canteen adds its own full load.
        PlayerSaveController.CurrentPlayerSave.SetUseQuantityOfUsableItem(GameItems.Canteen.Id, GameItems.Canteen.Rarity, 3);

        Assert.Equal(isEnough, CraftingController.HasIngredients(recipe, RecipeType.Normal));
    }

    /// <summary>
    /// The share of 5 is rounded with halves going to the even number, so 2.5 gives 2, 3.5 gives 4
    /// and 0.5 gives 0. Full efficiency would return 5 and is held to 4.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 2)]
    [InlineData(0.7f, 4)]
    [InlineData(1f, 4)]
    [InlineData(0.1f, 0)]
    public void DismantlingGivesBackARoundedShareAndAlwaysLosesOne(float efficiency, int expected)
    {
        var dismantling = new DismantlingController { ingredientsRecoveringEfficiency = efficiency };
        Assert.Equal(expected, dismantling.GetIngredientsToRecover([.. Enumerable.Repeat(GameItems.Scrap, 5)]).Count);
    }

    [Fact]
    public void AGunOfAnyRarityReturnsToTheSlotItWasPutAwayFrom()
    {
        Add(new EquipmentSlotPreviousItemController());
        // The controller gets a frame to start before any gun is placed, so that it sees the slots
        // being filled.
        Step();
        Backpack.AddItem(GameItems.Pistol, out var kept);
        Backpack.AddItem(GameItems.Pistol, out var stashed, rarity: RarityType.Epic);
        foreach (var (slot, gun) in new[] { kept!, stashed! }.Index())
            PlayerSaveController.SetItemToEquipmentSlot(slot, gun.Pointer);

        Backpack.RemoveItem(stashed);
        // Adding creates a new record, so the slot has to be found again by item and rarity. The
        // common pistol in slot 0 must not be taken for it.
        Backpack.AddItem(GameItems.Pistol, out var back, rarity: RarityType.Epic);
        Assert.Equal([kept, back], new[] { 0, 1 }.Select(PlayerSaveController.GetItemFromEquipmentSlot));
    }

    [Fact]
    public void EatingWhatWasFoundCostsTheBackpackNothing()
    {
        Backpack.AddItem(GameItems.Apple);
        // This piece has no consumer set and comes from the world, so the apple in the backpack
        // stays.
        Find().Require<EdibleItem>().ItemConsume();
        Assert.Equal(1, Count(GameItems.Apple));

        // The pool hands out the piece that was eaten last as the next find, which has to be worth taking.
        var last = Find().Require<EdibleItem>();
        last.Consumer = new SceneObject("Eater");
        // With a consumer set, eating does draw on the backpack and uses up its last apple.
        last.Consume();
        Assert.Equal(0, Count(GameItems.Apple));
        Assert.True(Find().Require<CollectableBehavior>().TryCollect());
        Assert.Equal(1, Count(GameItems.Apple));

        static SceneObject Find()
        {
            var found = ItemPrefabsCollection.Instance.GetItemInstance(GameItems.Apple.Id).Object;
            found.SetActive(true);
            return found;
        }
    }

    [Fact]
    public void FoodThatWasPutAwayWhileOutOfSightCanBeFoundAgain()
    {
        // The wheel hides what is in hand, and then something else takes its place.
        var food = ItemPrefabsCollection.Instance.GetItemInstance(GameItems.Apple.Id);
        food.Equip();
        // The flag is up while the object is switched off, so that the piece is merely hidden and
        // still counts as held until Unequip.
        food.IsBeingHidden = true;
        food.Object.SetActive(false);
        food.IsBeingHidden = false;
        food.Unequip();
        ItemPrefabsCollection.Instance.ReturnItemInstance(food);

        var found = ItemPrefabsCollection.Instance.GetItemInstance(GameItems.Apple.Id);
        // This proves that the pool gave back the same piece. A new one would be grabbable anyway
        // and the next check would show nothing.
        Assert.Same(food, found);
        Assert.True(found.Require<IItemGrabbableProperties>().CanBeGrabbed());
    }

    [Fact]
    public void AGunNeverHoldsMoreRoundsThanAreOwned()
    {
        Backpack.AddItem(GameItems.Pistol, out var record);
        PlayerSaveController.CurrentPlayerSave.AddUseQuantityToUsableItem(record!.Id, record.Rarity, 10);
        Backpack.AddItem(GameItems.PistolAmmo, 5);
        var gun = (FirearmBehavior)ItemPrefabsCollection.Instance.GetItemInstance(record.Id);
        gun.SetupItemData(record);
        gun.FinishReload();

        gun.ReadReserve();
        // The player owns 10 + 5 = 15 rounds: 12 are in the magazine and 3 remain in reserve.
        Assert.Equal((12, 3), (gun.BulletsInMag, gun.Ammo));
        // No call on the gun follows, so it must notice the loss itself and cut the magazine from
        // 12 to the 10 rounds still owned.
        Backpack.RemoveItem(GameItems.PistolAmmo, 5);
        Assert.Equal((10, 0), (gun.BulletsInMag, gun.Ammo));
    }

    [Fact]
    public void FoundRoundsAreSpentFirstAndBoughtOnesOutlastASpareGun()
    {
        Backpack.AddItem(GameItems.Pistol, out var spare);
        Backpack.AddItem(GameItems.Pistol, out var kept);
        GameItems.Pistol.GiveRounds(RarityType.Common, 10);
        Backpack.AddItem(GameItems.PistolAmmo, 2);
        var gun = ItemPrefabsCollection.Instance.GetItemInstance(kept!.Id);
        gun.SetupItemData(kept);

        // The 10 given rounds are shared by both pistols, so losing the spare must leave 10 + 2 =
        // 12.
        Backpack.RemoveItem(spare);
        Assert.Equal(12, WeaponDataDisplayer.GetAmmoValue(GameItems.Pistol, RarityType.Common));
        for (var shot = 0; shot < 3; shot++)
            gun.DecreaseUsage();

        // Three shots use the 2 found rounds first and then 1 of the 10 given ones.
        Assert.Equal((0, 9), (Count(GameItems.PistolAmmo), GameItems.Pistol.OwnedRounds(RarityType.Common)));
    }

    [Fact]
    public void AnItemWithoutLevelRequirementsNeedsNoLevel() => Assert.Equal(0, new Item().LevelRequirement);
}
