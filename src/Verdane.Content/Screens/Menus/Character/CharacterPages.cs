namespace Verdane.Content.Screens;

/// <summary>Gives the in-game menu its pages about the character and what it carries.</summary>
internal static class CharacterPages
{
    public static void Add(SceneDraft scene)
    {
        var frame = scene.Find<MenuFrame>();
        Component TabOf(MenuViewBase view) => frame.TabOf(view.Type)!;

        frame.Add(OverviewScreen.Build());
        frame.Add(OutfitScreens.Build(OutfitsShopView.ViewType.Inventory)).baseWindow = frame.Require<UiWindow>();

        // The first tab repeats what the others count, so only they pass their badges on.
        var inventory = frame.Add(InventoryScreen.Build());
        inventory.categoriesController.AddBadges(inventory.categories, Badges.Plain(TabOf(inventory)).AtIcon());
        inventory.categories[0].notificationNode!.parentNode = null;

        var crafting = frame.Add(CraftingScreen.Build(scene.Find<CraftingInfoProvider>()));
        crafting.categoriesController.AddBadges(crafting.categories, Badges.Plain(TabOf(crafting)).AtIcon());

        var skills = SkillsScreen.Build();
        var chooser = frame.Add(Ui.Layers(skills).Object.Add(new SkillsViewChooser { skillsView = new(both: skills) }));
        skills.notificationNode = Badges.Plain(TabOf(chooser)).AtIcon();
    }
}
