/*
 * Builds the improvements page as a row of three columns: a scrolling list, the details of the
 * selected improvement, and the fitted slots above the player's stats. Build creates one
 * ImprovementListController first, and Slot and Details write the widgets they make into its
 * fields while the layout is put together. The controller is added to the row's object last, when
 * those fields are filled.
 */
namespace Verdane.Content.Screens;

/// <summary>The improvements that the character owns, and the two that are fitted.</summary>
internal static class ImprovementsScreen
{
    public static ImprovementListController Build()
    {
        var view = new ImprovementListController
        {
            listOfImprovements = GameItems.Improvements,
            allBuffs = PlayerBuffs.Improvements,
            priceContainer = GameBalance.Prices,
            currencyGiver = RewardGivers.Gold.Copy(),
            improvementStatValueColor = Theme.Accent,
            improvementCategoryLocalizationString = "CategoryName_Improvement",
            cantEquipTitleKey = "Improvements_Full",
            cantEquipMessageKey = "Improvements_FullAdvice",
        };

        // ToList makes the Slot calls run here, once per slot and in ascending order. Left lazy,
        // the sequence would add to the controller's lists only when read, and again on a second
        // reading.
        var slots =
            Enumerable.Range(0, ImprovementListController.MaxNumberOfEquippedImprovements).Select(slot => Slot(view, slot)).ToList();
        return Ui.Row(
            Ui.Well(Ui.List(DisplayCells.Improvement).As(out view.improvementsScrollsRect)).Grow(),
            Ui.Side(Details(view)).Width(400),
            Ui.Side(
                Ui.Section("Improvements_Fitted"),
                Ui.Row([.. slots]).Along(Align.Center),
                Ui.Divider(),
                Ui.Text().TopAligned().As(out view.playerStatsDescription),
                Ui.Spacer(),
                Ui.Small("Improvements_Advice")).Width(320)).Named("Improvements").Gap(16).Object.Add(view);
    }

    private static ItemCellParts Slot(ImprovementListController view, int slot)
    {
        // The lambda keeps this call's own slot number, counted from zero, so the third button
        // passes 2.
        var cell = Ui.ItemCell(120, new Button().OnClick(() => view.EquippedImprovementButtonClick(slot))).Named($"Slot{slot}");
        // The icon and the rarity indicator are appended in the same call, which keeps the two
        // lists in step with each other and with the slot numbers.
        view.improvementsSlotsIcons.Add(cell.Icon);
        view.playerImprovementsRarityIndicators.Add(cell.Rarity.ByRarity());
        return cell;
    }

    private static StackLayout Details(ImprovementListController view)
    {
        var details = Ui.Column(
            Ui.Row(Ui.Box(Theme.Common).Sized(4, 24).As(out var stripe), Ui.Heading().Grow().As(out view.improvementName)),
            Ui.Showcase(out view.cellIcon, 150),
            Ui.Text().As(out view.improvementStatsDescription),
            Ui.Text().Muted().As(out view.improvementLoreDescription),
            Ui.Spacer(),
            Ui.Actions(
                Ui.Button("Shop_Sell", Icons.Coin).OnClick(view.ShowSellImprovementPopup),
                Ui.Primary("Improvements_Fit").Silent().OnClick(view.EquipImprovement).As(out var equip),
                Ui.Button("Improvements_Remove").OnClick(view.UnequipImprovement).As(out var unequip),
                Ui.Chip(default, Theme.Danger, Icons.Lock).Part(out view.insufficientLevelEquipText).As(out var locked))).Grow();

        // The locals exist only once the column has been built, so the controller gets them here.
        // It receives scene objects for the three button states, and the whole column as
        // rarityView.
        view.displayedImprovementRarityIndicator = stripe.ByRarity();
        (view.rarityView, view.equipButton, view.unequipButton, view.lockedEquipButton) =
            (details.Object, equip.Object, unequip.Object, locked.Object);
        return details;
    }
}
