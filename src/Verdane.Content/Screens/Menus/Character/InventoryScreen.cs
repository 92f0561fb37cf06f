/*
 * Builds the inventory page and hands its parts to an InventoryView. Build pairs the tabbed item
 * list with a side panel that holds the item details, the action buttons and the slot wheel.
 * Actions makes the buttons together with the ItemInteractionView that handles them, and Consume
 * makes the two that have a cooldown. The page is returned hidden.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The backpack's page of the in-game menu.</summary>
internal static class InventoryScreen
{
    public static InventoryView Build()
    {
        // The first tab gathers the types of the tabs after it, except TreasureHint, which shows
        // up under the hints alone. CharacterPages detaches the badge of categories[0] for that
        // reason, so the gathering tab has to stay first. A new item type must be entered both
        // here and in a narrower tab.
        ItemsCategoryData[] categories =
        [
            Tab("Category_All", ItemType.Usable, ItemType.Food, ItemType.FoodNotEdible, ItemType.Potion, ItemType.Ammo, ItemType.Material,
                ItemType.Schematic, ItemType.Quest),
            Tab("Inventory_Provisions", ItemType.Food, ItemType.FoodNotEdible, ItemType.Potion),
            Tab("Inventory_Gear", ItemType.Usable, ItemType.Ammo),
            Tab("Inventory_Materials", ItemType.Material, ItemType.Schematic),
            Tab("Inventory_Quest", ItemType.Quest),
            Tab("Inventory_Hints", ItemType.TreasureHint),
        ];

        var page = Ui.Row(
            Ui.Column(
                Ui.Shelves(Ui.CategoryTabs(categories.Length)
                    .As(out var tabs), Icons.Backpack, "Inventory_Empty", out var list, out var empty),
                Ui.Row(
                    Ui.BackpackFill(),
                    Ui.Spacer(),
                    Ui.Button("Inventory_Weapons", Icons.Pistol).OnClick(InventoryView.RedirectToWeaponsView))).Grow(),
            Ui.Side(
                Ui.Column(Ui.ItemDetails(Theme.IsTall ? 120 : 0).Grow().As(out var details), Actions().As(out var actions))
                    .Grow().As(out var selection),
                SlotWheel.Build().As(out var wheel))).Named("Inventory").Gap(16);

        // selectionPanel wraps the details and the actions but not the slot wheel, so hiding it
        // leaves the wheel as it is.
        return page.Hidden().Object.Add(new InventoryView
        {
            listOfItems = GameItems.Catalogue,
            categories = categories,
            categoriesController = tabs,
            itemList = list,
            emptyText = empty,
            itemDescription = details,
            selectionPanel = selection.Object,
            itemInteraction = actions,
            equipmentSlotSelector = wheel,
        });
    }

    private static ItemsCategoryData Tab(string key, params List<ItemType> types) => new() { categoryName = key, categoryTypes = types };

    private static ItemInteractionView Actions()
    {
        // Created before its buttons, which bind to its methods and are stored in its fields. The
        // use button even needs the view for its making, since the current front end supplies that
        // button.
        var view = new ItemInteractionView { dismantlingController = new DismantlingController { recipesList = GameRecipes.All } };
        // Eating and healing share OnEat and differ in text, icon and the field that keeps the
        // button. The slot and drop buttons get no text key here; their labels go to the view,
        // which can then set the words.
        return Ui.Column(
            Ui.Actions(
                Consume("Inventory_Eat", Icons.Food).OnClick(view.OnEat).As(out view.eatButton),
                Consume("Inventory_Heal", Icons.Medkit).OnClick(view.OnEat).As(out view.drinkButton),
                Ui.Button(FrontEnd.Current.Screens.NewUseButton(view), "Inventory_Use", Icons.Hand, ButtonStyle.Primary).As(out view.useButton)),
            Ui.Refusal().As(out view.consumeRefusal).Hidden(),
            Ui.Button(icon: Icons.Swap).Named("Inventory_SetToSlot").Part(out view.setToSlotText)
                .OnClick(view.OnSetToSlotButton).As(out view.setToSlotButton),
            Ui.Actions(
                Ui.Button("Inventory_Dismantle", Icons.Hammer).Sounding(ButtonType.Dismantle)
                    .OnClick(view.HandleDismantleButtonClick).Into(out view.dismantleButton),
                Ui.Button("Inventory_KeepAtHand").OnClick(view.KeepAtHand).As(out view.keepAtHandButton),
                Ui.Button(icon: Icons.ArrowDown).Named("Drop").Sounding(ButtonType.DropItem).Part(out view.dropButtonText)
                    .OnClick(view.OnDrop).As(out view.dropButton)),

            // Nothing is amiss: most never learn to take things apart.
            Ui.Refusal().Muted().Into(out view.dismantleRefusal).Hidden())
            .Named("Actions").Gap(8).With(view.dismantlingController).Object.Add(view);
    }

    private static ButtonWithCooldown Consume(string key, Sprite icon)
    {
        // The translucent overlay serves as the cooldown's gauge. It starts at Fill 0, so a fresh
        // button looks ready, and Holding then places it on the same button that refers to it as
        // fillImage.
        var button = new ButtonWithCooldown { fillImage = Ui.Cover(Theme.Accent.WithAlpha(0.35f)).Rounded(Theme.Radius) };
        button.fillImage.Fill = 0;
        return Ui.Button(button, key, icon, ButtonStyle.Primary).Holding(button.fillImage);
    }
}
