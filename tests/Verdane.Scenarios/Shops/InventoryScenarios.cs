using Verdane.Content.Builds;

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
            await FillSlots(game);
            await Craft(game);
            await Learn(game);
        });

    private static async Task FillSlots(PlayedGame game)
    {
        game.Give((GameItems.Grenade, 3), (GameItems.CannedSoup, 2), (GameItems.Cloth, 3), (GameItems.Gears, 4), (GameItems.Canteen, 1));
        await game.OpenMenuPage(MenuViewType.Inventory);
        var inventory = Stage.Find<InventoryView>()!;
        await game.Pick(inventory.itemList, GameItems.CannedSoup.GetIcon());
        await game.CheckScreen("inventory");

        var grenades = PlayerSaveController.GetFirstItemSaveDataById(GameItems.Grenade.Id)!;
        Assert.Equal(3, grenades.AmountOfNewItems);
        await game.Pick(inventory.itemList, GameItems.Grenade.GetIcon());
        Assert.False(grenades.IsNew);

        await game.Click("Inventory_SetToSlot");
        await game.Click($"SlotWheel/Slot{SkillTrees.FirstExtraSlot}");
        await game.CheckScreen("slot-wheel");
        await game.Click("SlotWheel/Slot5");
        Assert.Equal(5, PlayerSaveController.GetEquipmentSlotNrOfItem(grenades.Pointer));

        var displaced = PlayerSaveController.GetPointerFromEquipmentSlot(0);
        await game.Click("Inventory_SetToSlot");
        await game.Click("SlotWheel/Slot0");
        Assert.Equal((0, displaced),
            (PlayerSaveController.GetEquipmentSlotNrOfItem(grenades.Pointer), PlayerSaveController.GetPointerFromEquipmentSlot(5)));

        await game.Click("Inventory/Drop");
        await game.Until(() => game.CountOf(GameItems.Grenade) < 3);
        await game.Pick(inventory.itemList, GameItems.CannedSoup.GetIcon());
        await game.Click("Inventory_Eat");
        Assert.Equal(1, game.CountOf(GameItems.CannedSoup));

        await game.OpenMenuPage(MenuViewType.PlayerOverview);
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

    private static async Task Craft(PlayedGame game)
    {
        await game.OpenMenuPage(MenuViewType.Crafting);
        var crafting = Stage.Find<CraftingView>()!;
        var button = crafting.craftingIngredients.craftButton;
        await game.Click(LocalizationController.Text("Crafting_Ammo"));
        await game.Pick(crafting.recipeList, GameItems.Arrow.GetIcon());
        await game.UntilShown(LocalizationController.Text($"Skill_{PlayerSkillType.CraftingArrows}"));
        await game.CheckScreen("crafting-locked");

        await game.Pick(crafting.recipeList, GameItems.PistolAmmo.GetIcon());
        Assert.False(button.Interactable);
        game.Give((GameItems.Scrap, 2), (GameItems.Gunpowder, 1));
        await game.UntilShown("x 15");
        await game.CheckScreen("crafting");
        var rounds = game.CountOf(GameItems.PistolAmmo);
        await game.Click(button);
        Assert.Equal((rounds + 15, 0, false), (game.CountOf(GameItems.PistolAmmo), game.CountOf(GameItems.Gunpowder), button.Interactable));
    }

    private static async Task Learn(PlayedGame game)
    {
        await game.OpenMenuPage(MenuViewType.Skills);
        var learn = Stage.Find<SkillDescriptionView>()!.learnButton;
        await game.Click($"{PlayerSkillType.Gatherer}");
        Assert.Equal(1, game.Character.Skills.AvailablePoints);
        await game.Click(learn);
        Assert.Equal((1, false), (PlayerSkillsManager.Instance[PlayerSkillType.Gatherer]!.Tier, learn.Interactable));
        await game.CheckScreen("skills");

        foreach (var tree in new[] { PlayerSkillTreeType.Combat, PlayerSkillTreeType.Endurance })
        {
            await game.Click(LocalizationController.Text($"Skills_{tree}"));
            foreach (var sheet in SkillTrees.All.Where(sheet => sheet.Tree == tree))
                await game.Click($"{sheet.Type}");
            await game.CheckScreen($"skills-{tree}");
        }
    }
}
