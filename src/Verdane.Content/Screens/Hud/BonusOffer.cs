/*
 * Builds the interface of a timed bonus around one BonusWindowController. Build creates the
 * controller first, because Window and the HUD column write their widgets into its fields. The
 * offer button opens the window through the controller, and the window's close button shuts it the
 * same way. The column that Build returns holds the timer and the message plate.
 */
namespace Verdane.Content.Screens;

/// <summary>The offer of a timed bonus: its button, its window, and the countdown on the HUD.</summary>
internal static class BonusOffer
{
    /// <summary>A button for the HUD's corner, which gleams.</summary>
    public static Button CornerButton()
    {
        var offer = Ui.Button("Bonus_Offer", Icons.Gift, ButtonStyle.Hud).Rounded();
        // Floating keeps the gleam out of the button's layout, and the mask below keeps it within
        // the rounded shape.
        var gleam = Ui.Box(Color.White.WithAlpha(0.22f)).Width(16).Floating().Do(box => box.Softness = 6);
        return offer.Masked(Theme.ControlHeight / 2).Holding(gleam).With(new ButtonShineEffect
        {
            shineTarget = offer.Rect,
            shineImage = gleam.Rect,
            timeInterval = 2,
        });
    }

    /// <param name="offer">Opens the window, and is there only while a bonus is on offer.</param>
    /// <returns>What the HUD tells of a bonus that was taken.</returns>
    public static StackLayout Build(SceneObject root, Button offer)
    {
        var bonus = root.Add(new BonusWindowController { adDescription = "Bonus" });
        root.Add(new LastPlayerBonusManager { playerBonusesDataList = BonusOffers.All });
        root.Screen(HudOrders.Panels, Window(bonus));

        offer.OnClick(() => bonus.OpenBonusWindow(true));
        // The out arguments fill the controller's fields while the column is being laid out; the
        // timer's object is assigned afterwards, since it exists only once its plate is finished.
        var taken = Ui.Column(
            Ui.Plate(Ui.Row(
                Ui.Icon().Colored(Theme.Accent).As(out bonus.timerIcon),
                Multiplier(Ui.Strong, out bonus.timerMultiplierDigit),
                Ui.Text().OneLine().As(out bonus.lastBonusDurationLeftText))).Named("BonusTimer").Pad(12, 5).As(out var timer),
            Message().As(out bonus.messageBoxPanel)).Gap(6).Across(Align.Start);
        (bonus.openBonusWindowIcon, bonus.lastBonusDurationPanel) = (offer.Object, timer.Object);
        return taken;
    }

    private static LayerLayout Window(BonusWindowController bonus)
    {
        // The buttons only call the controller, which is handed the window and the watch and buy
        // buttons as objects below, so that it can show or hide them.
        var window = Ui.Modal(Ui.Panel(
            Ui.Header("Bonus_Offer", Ui.CloseButton().OnEscape().OnClick(() => bonus.OpenBonusWindow(false))),
            Ui.Row(
                Ui.Emblem(null, Theme.Accent, 84).IconAs(out bonus.bonusIconInPanel),
                Multiplier(Ui.Banner, out bonus.bonusMultiplierDigit))
                .Gap(Theme.Wide).Along(Align.Center),
            Ui.Formatted(Ui.Text().Centered(), "Bonus_OfferText").As(out bonus.bonusDescriptionText),
            Ui.Actions(
                Ui.Button("Bonus_Skip").OnClick(bonus.SkipBonusButtonPressed),
                Ui.Button("Bonus_WatchAd", Icons.Play).OnClick(bonus.RunAdsButtonPressed).As(out var watch),
                Ui.Button("Bonus_Buy").Holding(Ui.Amount(Icons.Gem, Theme.Premium).Part(out bonus.bonusBuyPrice))
                    .OnClick(bonus.BuyBonusButtonPressed).As(out var buy))).Pad(24).Gap(18).Width(480))
                    .Named("BonusWindow").With(new UiWindow()).Hidden();
        bonus.bonusDescriptionText.defaultValues = ["", "", ""];
        (bonus.openedBonusWindow, bonus.watchAdButtonObject, bonus.buyForGemsObject) = (window.Object, watch.Object, buy.Object);
        return window;
    }

    /// <summary>
    /// The style is passed in so that one row serves both the HUD's timer, with Ui.Strong, and the
    /// window, with Ui.Banner. The number is made without a caption and goes out for the controller
    /// to fill.
    /// </summary>
    private static StackLayout Multiplier(Func<Caption, Label> style, out Label number) =>
        Ui.Row(style(Ui.Literal("×")).Colored(Theme.Accent), style(default).Colored(Theme.Accent).As(out number)).Gap(1);

    /// <summary>
    /// Enabling the plate runs the delay, and after 3 seconds the wired action disables it again,
    /// so whoever shows a message need not take it down.
    /// </summary>
    private static MessageBoxPanel Message()
    {
        var plate = Ui.Plate(Ui.Strong().Colored(Theme.Good).As(out var text)).Named("BonusMessage").Hidden();
        var delay = plate.Object.Add(new DelayEvent { delayTime = 3 });
        delay.toRun.Wire(() => plate.Object.SetActive(false));
        plate.Object.Add(new ComponentLifecycleEvents()).OnEnableEvent += delay.RunActivity;
        return plate.Object.Add(new MessageBoxPanel { errorMessageHolder = text });
    }
}
