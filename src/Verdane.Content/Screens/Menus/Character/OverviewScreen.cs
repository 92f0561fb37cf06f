/*
 * Builds the overview page: the character's stage on the left, and two tabs on the right that
 * switch between gear and clothes. The tiles come from EquipmentTiles, and the same instances go
 * both into the shelves and to one controller. The page is returned hidden.
 */
namespace Verdane.Content.Screens;

/// <summary>The first page of the in-game menu: the character, and all that it has equipped.</summary>
internal static class OverviewScreen
{
    public static PlayerOverviewView Build()
    {
        var (weapons, items, clothes) = (EquipmentTiles.Weapons(), EquipmentTiles.Items(), EquipmentTiles.Clothes());
        var gear = Ui.Column(Ui.Section("Overview_Weapons"), Shelf(weapons).Grow(1.15f), Ui.Section("Overview_Items"), Shelf(items));
        var wardrobe = Ui.Column(Shelf(clothes[..4]), Shelf(clothes[4..]));

        var page = Ui.Row(
            OutfitScreens.CharacterStage().Grow(0).Width(340),
            Ui.Column(Ui.CategoryTabs(2).As(out var tabs), Ui.Layers(gear, wardrobe).Grow()).Grow()).Named("Overview").Gap(16);

        // The controller gets the tiles of both tabs in one list. A tile that is put on a shelf
        // but left out of this list would be drawn without the controller knowing of it.
        return page.Hidden().Object.Add(new PlayerOverviewView
        {
            equippedItemsView = page.Object.Add(new EquippedStuffViewsController { items = [.. weapons, .. items, .. clothes] }),
            categoriesController = tabs,
            categories =
            [
                new() { categoryName = "Overview_Equipment", categoryView = gear.Object },
                new() { categoryName = "Outfits", categoryView = wardrobe.Object },
            ],
        });
    }

    private static StackLayout Shelf(List<EquippedViewItem> tiles) => Ui.Row([.. tiles]).Grow();
}
