namespace Verdane.Content.Screens;

/// <summary>The window for a player who is short of money.</summary>
internal static class TopUpWindow
{
    public static void Add(SceneObject root, IapLinkWindowController controller)
    {
        // A window of its own, as the one that wakes last lies in front of other popups.
        var window = root.Child("Window");
        window.Modal(ScreenOrders.Popup, Ui.Dialog(
            "TopUp_Title",
            NewsScreens.GoldSource().As(out var gold),
            NewsScreens.GemSource().As(out var gems),
            Ui.Text().As(out var terms),
            Ui.Actions(
                Ui.Button("TopUp_Close").OnEscape().As(out var close),
                Ui.Primary("TopUp_Store", Icons.Shop).As(out var store),
                Ui.Primary("TopUp_Exchange", Icons.Swap).As(out var exchange))));

        (controller.buyCurrencyBasicWindow, controller.adviceOnBasic, controller.adviceOnPremium) = (window, gold.Object, gems.Object);
        controller.openStoreButton = store.Object;
        controller.buyCurrencyButton = exchange.Object;
        controller.buyCurrencyConfirmationText = terms.Object.Add(new LocalizedLabelFormatted { key = "TopUp_Terms" });
        root.Add(controller);
        close.OnClick(controller.OnCloseWindowButton);
        exchange.OnClick(controller.OnBuyCurrencyBasicButton);
        store.OnClick(() => App.OpenLink(GlobalSettings.applicationSettings.StorePage));
    }
}
