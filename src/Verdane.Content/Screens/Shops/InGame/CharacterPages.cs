namespace Verdane.Content.Screens;

/// <summary>Gives the in-game menu its pages about the character and what it carries.</summary>
internal static class CharacterPages
{
    public static void Add(SceneDraft scene)
    {
        var frame = scene.Find<MenuFrame>();
        NotificationNode BadgeOf(MenuViewBase view) => Badges.On(frame.TabOf(view.Type)!, null);

        frame.Add(OverviewScreen.Build());
        frame.Add(OutfitScreens.Build(OutfitsShopView.ViewType.Inventory)).baseWindow = frame.Require<UiWindow>();

        // The first tab repeats what the others count, so only they pass their badges on.
        var inventory = frame.Add(InventoryScreen.Build());
        frame.Manager.viewsToDispose.Add(inventory);
        inventory.categoriesController.AddBadges(inventory.categories, BadgeOf(inventory));
        inventory.categories[0].notificationNode!.parentNode = null;

        var crafting = frame.Add(CraftingScreen.Build(scene.Find<CraftingInfoProvider>()));
        crafting.categoriesController.AddBadges(crafting.categories, BadgeOf(crafting));

        var skills = SkillsScreen.Build();
        skills.notificationNode =
            BadgeOf(frame.Add(Ui.Layers(skills).Object.Add(new SkillsViewChooser { skillsView = new(both: skills) })));
    }
}
