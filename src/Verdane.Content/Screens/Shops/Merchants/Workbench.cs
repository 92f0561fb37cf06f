/*
 * Builds the panel on which a weapon gains a level or a rank. Build lays the two offers and one
 * shared row of required items over each other, then hands both views to a
 * WeaponUpgradeViewController on the same object. LevelUp and RankUp work alike: each creates its
 * view first, lets the layout write controls into the view's fields through out arguments, and
 * adds the view to the finished column. Offer ties the priced button of either one to its view.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The gunsmith's offer for a weapon's next level or rank.</summary>
internal static class Workbench
{
    /// <summary>The room that each offer leaves above its button for the items that both ask for.</summary>
    private const float RequirementsHeight = Theme.CellSize;

    public static WeaponUpgradeViewController Build()
    {
        // Comes before the offers because RankUp takes its scene object. The shift lifts the row
        // by one button height plus 8, the gap of both columns, so it stands in the room that
        // RequirementsHeight keeps free.
        var requirements = Ui.Row(
            Ui.Text("Upgrade_Needs").Muted().OneLine(), Ui.Row().As(out var cells), Ui.Text().OneLine().As(out var names))
            .Docked(Dock.BottomLeft, 0).Shifted(0, Theme.ControlHeight + 8);
        var bench = Ui.Layers(LevelUp().As(out var levelUp), RankUp(requirements.Object).As(out var rankUp), requirements)
            .Named("Workbench");
        return bench.Object.Add(new WeaponUpgradeViewController
        {
            levelUpView = levelUp,
            rankUpView = rankUp,
            weaponUpgrader = bench.Object.Add(new WeaponUpgrader()),
            itemCellPrefab = ItemCells.Cell.Get<ItemCell>(),
            itemCellParent = cells.Object,
            itemNames = names,
            enoughtItemsCountFontMaterialId = GameFonts.Outlined,
            notEnoughItemsCountFontMaterialId = GameFonts.Lacking,
        });
    }

    private static WeaponLevelUpView LevelUp()
    {
        // Has to exist before the layout, which writes into its fields and, in Offer, binds a
        // click handler to this very instance.
        var view = new WeaponLevelUpView();
        // The spacer pushes the damage gain and the button to the bottom. The gain is
        // right-aligned in a block as high as RequirementsHeight, which leaves the left side of
        // that block to the shared row of required items.
        var column = Ui.Column(
            Ui.Row(
                Ui.Formatted(Ui.Strong(), "Upgrade_Level").As(out view.levelDisplayer),
                Ui.Spacer(),
                Ui.RankStars().As(out view.startRank),
                Ui.RankStars().As(out view.lastRankIndicator)),
            Ui.Row(
                Ui.Bar(Theme.Accent).Grow().Do(bar => bar.Max = GameBalance.Project.lvlForBadgeLvl).As(out view.levelProgress),
                Ui.RankStars(11).As(out view.futureNextRank)),
            Ui.StatList(WeaponStall.StatRows).As(out view.startDpsDisplayer),
            Ui.Spacer(),
            Ui.Column(Ui.Small("Upgrade_DamageGain").RightAligned(), Ui.Heading().Colored(Theme.Good).RightAligned()
                .As(out view.dpsAddition))
                .Gap(0).Along(Align.Center).Height(RequirementsHeight),
            Offer(view, "Upgrade_LevelUp", ButtonType.LevelUpWeapon));
        // Here the parent is the star row's own object, whereas RankUp passes the chip for the
        // last rank.
        view.lastRankParent = view.lastRankIndicator.Object;
        return column.Gap(8).Object.Add(view);
    }

    /// <summary>
    /// Only this view receives the requirements object, although the row lies over both offers.
    /// </summary>
    private static WeaponRankUpView RankUp(SceneObject requirements)
    {
        var view = new WeaponRankUpView { requirementsObj = requirements };
        // The arrow and the right-hand column are kept apart from the current rank on the left,
        // because the view gets each as an object of its own, beside the note for the highest
        // rank. The spacer's minimum height holds the room for the required items even when the
        // column is tight.
        var column = Ui.Column(
            Ui.Row(
                Ui.Column(
                    Ui.RankStars().As(out view.startRank),
                    Ui.Chip("Upgrade_LastRank", Theme.Gold, Icons.Crown).As(out var lastRank),
                    Ui.StatList(WeaponStall.StatRows).As(out view.startDpsDisplayer)).Grow(),
                Ui.Icon(Icons.Right, 20).Colored(Theme.Accent).As(out var arrow),
                Ui.Column(
                    Ui.RankStars().As(out view.futureNextRank),
                    Ui.StatList(WeaponStall.StatRows).As(out view.nextDPSDisplayer),
                    Ui.Small("Upgrade_RankAdvice").Colored(Theme.Good)).Grow().As(out var next)).Gap(6).Across(Align.Start),
            Ui.Spacer().MinHeight(RequirementsHeight),
            Ui.EmptyNote(Icons.Trophy, "WeaponUpgrade_MaxRankReached").As(out var finished),
            Offer(view, "Upgrade_RankUp", ButtonType.RankUpWeapon));

        (view.lastRankParent, view.maxRankIndicator) = (lastRank.Object, finished.Object);
        (view.decorativeArrow, view.tillFinalUpgradeObject) = (arrow.Object, next.Object);
        // Starts hidden, so that of the two overlaid offers the level-up is the one shown at
        // first.
        return column.Gap(8).Hidden().Object.Add(view);
    }

    /// <summary>
    /// Fills costDisplayer and upgradeButton of the view it is given, so each offer must pass its
    /// own view and not a shared one.
    /// </summary>
    private static Button Offer(WeaponUpgradeView view, string key, ButtonType sound) =>
        Ui.PricedButton(key, Icons.Coin, out view.costDisplayer).Sounding(sound).OnClick(view.OnUpgradeButtonPressed)
            .As(out view.upgradeButton);
}
