/*
 * Plays the in-game menu from the inventory to the skills in one solo session, once as a PC build
 * in English and once as a phone build in Spanish. The four helpers run one after the other on the
 * same player, save and menu, so each starts from what the one before has changed or left open.
 * They act mostly through clicks and then compare the save with what the page shows.
 */
namespace Verdane.Scenarios;

public class InventoryScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc, "en-GB", 1280)]
    [InlineData(BuildKind.Phone, "es-ES", 1600)]
    public Task TheMenuEquipsCraftsAndTeaches(BuildKind build, string language, int width) =>
        Scenario.Run(new GameSetup { Build = build, LanguageTag = language, Width = width }, async game =>
        {
            await game.PlaySolo();
            Assert.Empty(ScreenSearch.Matches("QuickChat"));
            await FillSlots(game);
            await ChangeClothes(game);
            await Craft(game);
            await Learn(game);
        });

    private static async Task FillSlots(PlayedGame game)
    {
        // Later checks rest on these amounts: dropping must leave fewer than three grenades, and
        // eating one of two cans of soup must leave exactly one.
        game.Give((GameItems.Grenade, 3), (GameItems.CannedSoup, 2), (GameItems.Cloth, 3), (GameItems.Gears, 4), (GameItems.Canteen, 1));
        await game.OpenMenuPage(MenuViewType.Inventory);
        var inventory = Stage.Find<InventoryView>()!;
        await game.Pick(inventory.itemList, GameItems.CannedSoup.GetIcon());
        await game.CheckScreen("inventory");

        var grenades = PlayerSaveController.GetFirstItemSaveDataById(GameItems.Grenade.Id)!;
        var cell = inventory.itemList.Cells.OfType<ItemCell>().Single(cell => cell.Id == grenades.Id);
        var tab = inventory.categories.Last(tab => tab.CategoryTypes.Contains(GameItems.Grenade.Type)).notificationNode!;
        // The other gifts are new as well, so the tab is compared with its own earlier count and
        // not with a fixed number.
        var unseen = tab.Count;
        Assert.Equal(1, cell.NotificationNode!.Count);

        // A mouse need only point at what is new; a finger touches it.
        await (Inputs.MouseIsTouch ? game.Pick(inventory.itemList, GameItems.Grenade.GetIcon())
            : game.PointAt(cell.Require<UiRect>().ToScreen(new Vector2(0.5f))));
        await game.Frames(2);
        // Looking at the grenades clears their own notice, from 1 to 0, and takes just one off the
        // tab. The notices of goods not yet looked at must stay.
        Assert.Equal((0, unseen - 1), (cell.NotificationNode.Count, tab.Count));
        await game.UntilShown($"{game.Backpack.GetTakenSpaceInBackpack()}/250");
        await game.Pick(inventory.itemList, GameItems.Grenade.GetIcon());

        await game.Click("Inventory_SetToSlot");
        // This slot must refuse the grenades and leave the wheel open, since Slot5 is clicked next
        // without opening it again.
        await game.Click($"SlotWheel/Slot{SkillTrees.SecondExtraSlot}");
        await game.CheckScreen("slot-wheel");
        Assert.False(PlayerSaveController.IsItemInEquipmentSlot(grenades.Pointer));
        await game.Click("SlotWheel/Slot5");
        Assert.Equal(5, PlayerSaveController.GetEquipmentSlotNrOfItem(grenades.Pointer));

        // Slots count from zero, so the key Digit1 means slot 0. The grenades move there from slot
        // 5, and what slot 0 held must turn up in slot 5: the two change places.
        var displaced = PlayerSaveController.GetPointerFromEquipmentSlot(0);
        await game.Click("Inventory_SetToSlot");
        await game.Press(Key.Digit1);
        Assert.Equal((0, displaced),
            (PlayerSaveController.GetEquipmentSlotNrOfItem(grenades.Pointer), PlayerSaveController.GetPointerFromEquipmentSlot(5)));

        await game.Click("Inventory/Drop");
        await game.Until(() => game.CountOf(GameItems.Grenade) < 3);
        // Hunger is set first, so that the meal does not depend on how well fed the player
        // happened to be.
        game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!.DesatiateFully();
        await game.Pick(inventory.itemList, GameItems.CannedSoup.GetIcon());
        await game.Click("Inventory_Eat");
        Assert.Equal(1, game.CountOf(GameItems.CannedSoup));

        // What lay open was seen, even without a pointer to hover with.
        Assert.True(tab.Count > 0);
        await game.OpenMenuPage(MenuViewType.PlayerOverview);
        Assert.Equal(0, tab.Count);
        await game.Click("Overview/Slot5");
        await game.Until(() => MainMenuManager.Instance.CurrentView == MenuViewType.WeaponOverview);
        await game.OpenMenuPage(MenuViewType.PlayerOverview);
        await game.UntilShown(GameItems.Grenade.GetName());
        await game.CheckScreen("overview");
        await game.Click(LocalizationController.Text("Outfits"));
        await game.CheckScreen("overview-outfits");
        await game.Click("Worn_top");
        await game.Until(() => MainMenuManager.Instance.CurrentView == MenuViewType.OutfitsOverview);
        await game.CheckScreen("wardrobe");
    }

    private static async Task ChangeClothes(PlayedGame game)
    {
        var (pack, jacket, slot) =
            (ShopSteps.OutfitOf(Packs.RadioPack), ShopSteps.OutfitOf(Tops.LeatherJacket), UserSaveManager.CurrentPlayerSaveSlot);
        // Both outfits go straight into the save slot, so wearing them can be tried without a shop
        // or a price.
        slot.PurchaseOutfit(pack.Id);
        slot.PurchaseOutfit(jacket.Id);
        await game.TryOn(Packs.RadioPack);
        await game.Click("Outfits_Wear");
        await game.TryOn(Tops.LeatherJacket);
        await game.Click("Outfits_Wear");
        Assert.True(slot.IsOutfitEquipped(jacket.Id));
        // The T-shirt was not bought here and can be worn all the same. It is a top like the
        // jacket, so putting it on must take the jacket off, while the pack stays on.
        await game.TryOn(Tops.TShirt);
        await game.CheckScreen("wardrobe-default");
        await game.Click("Outfits_Wear");
        Assert.False(slot.IsOutfitEquipped(jacket.Id));
        await game.OpenMenuPage(MenuViewType.PlayerOverview);
        await game.UntilShown(pack.GetName());

        // The change goes directly to the equipper of the menu's model while the overview is open,
        // so the page has to notice it and drop the name without being opened again.
        MenuModelsController.Instance.characterModel.playerModels.OutfitEquipper.EquipOutfitAndSave(pack.Id, false);
        await game.Until(() => !game.Shows(pack.GetName()));
    }

    private static async Task Craft(PlayedGame game)
    {
        // The crafting page has not been opened yet, hence the search among inactive objects.
        var crafting = Stage.Find<CraftingView>(includeInactive: true)!;
        // Adds up the notices of the category tabs afresh at each call, so it can be asked before
        // and after a change.
        int News() => crafting.categories.Sum(tab => tab.notificationNode!.Count);
        Assert.Equal(0, News());
        PlayerCraftingRecipesManager.Instance.UnlockRecipe(GameRecipes.MolotovRecipe);
        Assert.Equal(1, News());
        await game.OpenMenuPage(MenuViewType.Crafting);
        var button = crafting.craftingIngredients.craftButton;
        await game.Click(LocalizationController.Text("Crafting_Ammo"));
        await game.Pick(crafting.recipeList, GameItems.Arrow.GetIcon());
        await game.UntilSaid($"Skill_{PlayerSkillType.CraftingArrows}");
        await game.CheckScreen("crafting-locked");

        await game.Pick(crafting.recipeList, GameItems.PistolAmmo.GetIcon());
        game.Give((GameItems.Scrap, 1), (GameItems.Gunpowder, 1));
        await game.UntilShown("1/2");
        // Called directly, past a button that cannot be pressed yet. With one scrap of the two
        // needed nothing may be crafted, so the one gunpowder must still be there.
        crafting.craftingIngredients.OnCraft();
        Assert.Equal((false, 1), (button.Interactable, game.CountOf(GameItems.Gunpowder)));
        game.Give((GameItems.Scrap, 1));
        await game.UntilShown("x 15");
        await game.CheckScreen("crafting");
        var rounds = game.CountOf(GameItems.PistolAmmo);
        await game.Click(button);
        // One craft adds 15 rounds to whatever was held before and uses up the only gunpowder,
        // which must lock the button again.
        Assert.Equal((rounds + 15, 0, false), (game.CountOf(GameItems.PistolAmmo), game.CountOf(GameItems.Gunpowder), button.Interactable));
        // Leaving the crafting page counts as having seen the new recipe, so its notice must be
        // gone afterwards.
        await game.OpenMenuPage(MenuViewType.Skills);
        Assert.Equal(0, News());
    }

    private static async Task Learn(PlayedGame game)
    {
        await game.OpenMenuPage(MenuViewType.Skills);
        var learn = Stage.Find<SkillDescriptionView>()!.learnButton;
        var root = Stage.FindAll<SkillCell>().Single(cell => cell.SkillType == PlayerSkillType.Gatherer);
        // The skill at the end of the root's first line, which opens only once the root is
        // learned. The root needs at least one line, or this throws.
        var next = root.linesWithCorrespondingCells[0].TargetSkillCell;
        game.Character.Level = 20;
        await game.Click($"{next.SkillType}");
        await game.UntilSaid("Skills_NeedsEarlier");

        await game.Click($"{root.SkillType}");
        Assert.Equal((1, true), (game.Character.Skills.AvailablePoints, next.lockIcon.IsActive));
        await game.Click(learn);
        await game.UntilSaid("Skills_NoPoints");
        // Spending the only point has three effects at once: the root reaches tier 1, the button
        // locks for want of points, and the next skill loses its lock.
        Assert.Equal((1, false, false), (root.PlayerSkill.Tier, learn.Interactable, next.lockIcon.IsActive));
        // One tier is learned, so exactly one part of the outline may carry the accent colour.
        Assert.Single(root.listOfCircles[0].outlineParts, part => part.Color == Theme.Accent);
        await game.CheckScreen("skills");
        game.Character.Skills.IncreaseAvailablePoints(1);
        Assert.True(learn.Interactable, "A point that comes while the page is open can be spent at once.");

        foreach (var tree in new[] { PlayerSkillTreeType.Combat, PlayerSkillTreeType.Endurance })
        {
            await game.Click(LocalizationController.Text($"Skills_{tree}"));
            // The clicks follow the sheets and not the cells, so a sheet without a cell on the
            // page does not go unnoticed.
            foreach (var sheet in SkillTrees.All.Where(sheet => sheet.Tree == tree))
                await game.Click($"{sheet.Type}");
            await game.CheckScreen($"skills-{tree}");
        }
    }
}
