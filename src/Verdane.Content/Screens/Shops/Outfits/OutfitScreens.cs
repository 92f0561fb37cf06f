/*
 * Builds one screen that serves as shop or wardrobe, depending on the view type passed in. Build
 * derives the categories from the outfit enum, makes a tab for each, and creates the view before
 * the layout, so that the shelves and Details can write their controls into it. A change of
 * category reaches the stage through an event and turns the character to suit the slot. Details
 * adds a second view for the selected outfit, whose buttons call back into the first.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The tailor's wares and the player's own wardrobe, which are one screen with two lists.</summary>
internal static class OutfitScreens
{
    /// <summary>The view still needs the window that it stands in.</summary>
    public static OutfitsShopView Build(OutfitsShopView.ViewType type)
    {
        // Sorting descending by a bool puts true first, so top leads. The sort is stable, and the
        // other slots keep the order in which the enum lists them.
        OutfitCategory[] categories =
        [
            .. Enum.GetValues<OutfitType>().OrderByDescending(slot => slot == OutfitType.top).Select(slot =>
                new OutfitCategory { categoryName = OutfitLook.KeyOf(slot), type = slot, cameraMode = OutfitLook.CameraFor(slot) }),
        ];
        // Tab n belongs to category n, so both lists must keep one order. The list is made at once
        // because the controller and the layout below must hold the same buttons; a lazy query
        // would build new ones at each pass.
        var tabs = categories.Select(category => Tab(category.type)).ToList();
        var view = new OutfitsShopView
        {
            viewType = type,
            categories = categories,
            categoriesController = new CategoryListController { categoriesButtons = tabs },
            outfitsListForModelsController = Outfits.Catalogues,
            pricesContainer = GameBalance.Prices,
        };

        var stage = CharacterStage().Width(340);
        // The cast holds as long as the controller reports the categories made above; another kind
        // of CategoryData would throw here.
        view.categoriesController.OnCategoryChanged +=
            category => stage.Require<MenuModelsRotator>().ChangeRotation(((OutfitCategory)category).cameraMode);

        var emptyKey = type == OutfitsShopView.ViewType.Shop ? "Outfits_SoldOut" : "Outfits_NoneOwned";
        // Chunk puts the tabs into rows of two, and an odd one out fills a row alone: five tabs
        // would give rows of 2, 2 and 1. The whole screen starts hidden, so whoever places it has
        // to show it.
        return Ui.Row(
            Ui.Column([.. tabs.Chunk(2).Select(pair => Ui.Row([.. pair]).Across(Align.Fill).Gap(2).Grow())])
                .Named("Tabs").Gap(2).Pad(3).Filled(Theme.Well).Aligned(Align.Fill)
                .With(view.categoriesController),
            Ui.Column(
                Ui.Shelves(null, Icons.Shirt, emptyKey, out view.itemList, out view.emptyText),
                Details(view).As(out view.outfitView)).Grow(),
            stage).Named("Outfits").Gap(16).Hidden().Object.Add(view);
    }

    /// <summary>The menu character, whom a drag turns round.</summary>
    public static LayerLayout CharacterStage() => Ui.Stage(Ui.CharacterPicture(), overhang: 200).With(new MenuModelsRotator());

    /// <summary>Two of these stand side by side, so that each is tall enough for a thumb.</summary>
    private static SelectableButton Tab(OutfitType type)
    {
        // No caption key is passed, only the icon. The button's own layout is then turned vertical
        // to stack icon and caption, which lets a tab stay 88 wide.
        var tab = Ui.Button(new SelectableButton(), icon: OutfitLook.IconOf(type), style: ButtonStyle.Quiet)
            .Part(out Label caption).IconAs(out var icon);
        tab.Require<StackLayout>().Axis = Axis.Vertical;
        tab.Rect.Sizing = new Sizing { Width = 88 };
        icon.Sized(24).Centered();
        caption.TextSize(Theme.SmallText);
        return tab.Named($"{type}").Gap(3).Pad(2, 0);
    }

    private static OutfitView Details(OutfitsShopView shop)
    {
        var view = new OutfitView();
        // The clicks go to the shop view, which must therefore exist already, while the controls
        // go into the OutfitView. The cost is kept twice: its label for the number, and its whole
        // row, coin included, as the cost holder.
        var row = Ui.Row(
            Ui.Icon(size: 64).Into(out view.icon),
            Ui.Column(
                Ui.Heading().As(out view.itemName),
                Ui.Amount(Icons.Coin, Theme.Gold).Part(out view.costText).As(out var cost),
                Ui.Refusal().As(out view.refusalText)).Gap(2).Along(Align.Center).Grow(),
            Ui.Primary("Shop_Buy", Icons.Cart).Sounding(ButtonType.Buy).OnClick(shop.OnBuyButton).As(out view.buyButton),
            Ui.Primary("Outfits_Wear").Sounding(ButtonType.ClothesEquip).OnClick(shop.OnEquipSelectedOutfitButton).As(out var wear),
            Ui.Button("Outfits_TakeOff").Sounding(ButtonType.ClothesEquip).OnClick(shop.OnUnequipSelectedOutfitButton).As(out var takeOff))
                .Pad(12).Filled(Theme.Card);
        (view.mainUI, view.costHolder, view.equipButton, view.unequipButton) = (row.Object, cost.Object, wear.Object, takeOff.Object);
        return row.Object.Add(view);
    }
}
