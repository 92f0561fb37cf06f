/*
 * Builds the popups for selling, duplicate weapons, drop chances and rewards that an advertisement
 * can enlarge. Each method lays out its widgets, stores them in the window's fields and returns
 * the window added to the given root. The two advertisement popups share Offer, which sets the
 * plain reward beside the larger one and adds the window itself. Tiles whose number is known only
 * at run time are kept as templates for the windows to fill in.
 */
namespace Verdane.Content.Screens;

/// <summary>The popups about rewards and sales.</summary>
internal static class RewardPopups
{
    private static readonly Template ChanceTile = new("DropChance", root =>
    {
        var tile = root.Add(new ItemWithDropChance());
        root.Shows(Ui.Card(
            tile.icon = Ui.Icon(size: 52).Centered(),
            tile.probabilityText = Ui.Strong().Centered(),
            tile.amountText = Ui.Small().Muted().Centered()).Gap(2).Width(100));
    });

    /// <summary>
    /// The layout comes first because it produces the icon and the label that the display component
    /// takes.
    /// </summary>
    private static readonly Template RewardTile = new("ExtraReward", root =>
    {
        root.Shows(Ui.Well(Ui.Icon(size: 52).Centered().As(out var icon), Ui.Small().Centered().As(out var text)).Gap(2).Width(110));
        root.Add(new RewardGiverDisplay { icon = icon, description = text });
    });

    /// <summary>
    /// Title and question are formatted texts, whose values the window supplies later. The title
    /// label exists only once the dialog is built, so it is wrapped and stored afterwards.
    /// </summary>
    public static SellWindowController Sell(SceneObject root)
    {
        var window = new SellWindowController();
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            default,
            window.confirmationText = Ui.Formatted(Ui.Text(), "Popup_SellQuestion"),
            Ui.Actions(
                Ui.Button("Popup_Cancel").OnEscape().OnClick(window.OnCloseButton).As(out var cancel),
                Ui.Primary("Popup_Sell", Icons.Coin).Sounding(ButtonSoundController.ButtonType.Buy)
                    .OnClick(window.OnSellButton))).Part(out Label title));
        (window.titleText, window.cancelButton) = (Ui.Formatted(title, "Popup_SellTitle"), cancel.Object);
        return root.Add(window);
    }

    /// <summary>
    /// Claiming is the only way out: Escape and Enter both press the claim button.
    /// </summary>
    public static SellWeaponDuplicate WeaponDuplicate(SceneObject root)
    {
        var window = new SellWeaponDuplicate();
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            "Popup_DuplicateTitle",
            Ui.Text("Popup_Duplicate"),
            Ui.Well(Ui.Row(
                window.weaponIcon = Ui.Icon(size: 96),
                Ui.Icon(Icons.ArrowRight, 24).Colored(Theme.Muted),
                Ui.Amount(Icons.Gem, Theme.Premium).Part(out window.priceText)).Gap(Theme.Wide).Along(Align.Center)),
            Ui.Actions(Ui.Primary("Popup_Claim").OnEscape(takesEnter: true).OnClick(window.OnClaimButton))));
        return root.Add(window);
    }

    public static LootboxDropChanceInfoController DropChances(SceneObject root)
    {
        var window = new LootboxDropChanceInfoController { itemViewTemplate = ChanceTile };
        // The four chests are hidden and lie on top of each other, so the window has to show the
        // one that fits. lootboxIcons keeps this order, from common to legendary.
        Image[] boxes = [.. new[] { Theme.Common, Theme.Rare, Theme.Epic, Theme.Legendary }
            .Select(color => Ui.Icon(Icons.Chest, 72).Colored(color).Centered().Hidden())];
        // Both buttons go through OnButtonClick and differ only in the result they pass; Escape
        // counts as Cancel.
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            "Popup_DropChances",
            Ui.Layers(boxes),
            Ui.Flow().Along(Align.Center).As(out var tiles),
            Ui.Actions(
                Ui.Button("Popup_Cancel").OnEscape().OnClick(() => window.OnButtonClick(PopupResult.Cancel)),
                Ui.Primary("Popup_Open").OnClick(() => window.OnButtonClick(PopupResult.Ok)))).Width(600));
        (window.viewsContainer, window.lootboxIcons) = (tiles.Object, [.. boxes.Select(box => box.Object)]);
        return root.Add(window);
    }

    public static BonusPopupWindowController Bonus(SceneObject root)
    {
        var window = new BonusPopupWindowController();
        // The arguments are evaluated before Offer runs, so the window's item and gold fields are
        // set by the time the window is added.
        Offer(
            root,
            window,
            Ui.Column(window.normalItem = MaterialCell(), Gold(out window.normalGold)),
            Ui.Column(window.epicItem = MaterialCell(), Gold(out window.epicGold)));
        // Must follow the call above, which creates both gold labels. Giving the two to one
        // adjuster lets it treat their text sizes together.
        window.textSizeAdjuster = root.Add(new TextSizeAdjuster { textsToAdjust = [window.normalGold, window.epicGold] });
        return window;
    }

    public static DailyQuestsExtraRewardsWindow DailyExtra(SceneObject root)
    {
        var window = new DailyQuestsExtraRewardsWindow();
        // The assignments double as arguments, so each panel is stored in the window and placed in
        // its card in one step.
        Offer(root, window, window.rewardsPanelNormal = Rewards(), window.rewardsPanelExtra = Rewards());
        return window;
    }

    /// <summary>
    /// Lays out two cards: the plain reward is claimed through Skip, the larger one through
    /// WatchAd. Escape presses the plain claim, so backing out runs Skip as well. It is generic
    /// only so that windows with different data types can share it.
    /// </summary>
    private static void Offer<TData>(SceneObject root, RewardedAdPopup<TData> window, Component plain, Component larger)
        where TData : PopupWindowData
    {
        root.Modal(ScreenOrders.Popup, Ui.Dialog("Popup_RewardTitle", Ui.Grid(
            2,
            Ui.Card(plain, Ui.Spacer(), Ui.Button("Popup_Claim").OnEscape().OnClick(window.Skip)),
            Ui.Card(larger, Ui.Spacer(), Ui.Primary("Popup_WatchAd", Icons.Play).OnClick(window.WatchAd))
                .Bordered(Theme.Accent))).Width(600));
        root.Add(window);
    }

    /// <summary>
    /// Makes the cell from its template under a loose object, since a template needs a parent
    /// before the popup's layout exists. The column that receives the returned panel becomes its
    /// real place.
    /// </summary>
    private static MaterialDisplayPanel MaterialCell()
    {
        var cell = SceneObject.Loose("Reward").Child(DisplayCells.Material);
        return cell.Require<MaterialDisplayPanel>().Centered();
    }

    private static StackLayout Gold(out Label amount) => Ui.Amount(Icons.Coin, Theme.Gold).Part(out amount).Centered();

    /// <summary>
    /// The column itself is not returned, because With attaches the panel to it and the caller
    /// places the panel. The currency line and its two amounts are also handed over as separate
    /// objects, so that each can be switched alone.
    /// </summary>
    private static ExtraRewardPanel Rewards()
    {
        var panel = new ExtraRewardPanel { firstRow = RewardRow(), secondRow = RewardRow() };
        Ui.Column(
            panel.firstRow,
            panel.secondRow,
            Ui.Row(
                Gold(out panel.basicCurrencyText).As(out var gold),
                Ui.Amount(Icons.Gem, Theme.Premium).Part(out panel.premiumCurrencyText).As(out var gems))
                    .Along(Align.Center).As(out var currency))
            .With(panel);
        (panel.currencyBlock, panel.basicCurrencyPanel, panel.premiumCurrencyPanel) = (currency.Object, gold.Object, gems.Object);
        return panel;
    }

    /// <summary>
    /// The row's own object serves as both container and window, so the tiles are created right
    /// inside the row that the panel lays out.
    /// </summary>
    private static RewardGiverContainerController RewardRow()
    {
        var row = Ui.Row().Along(Align.Center).Object;
        return row.Add(new RewardGiverContainerController { playerPanelPrefab = RewardTile, playerPlanelsContainer = row, window = row });
    }
}
