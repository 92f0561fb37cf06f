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
            Ui.Row(Ui.Emblem(Icons.Coin, Theme.Gold, 52), Ui.Text("TopUp_Advice").Grow()),
            Ui.Text().As(out var terms),
            Ui.Actions(
                Ui.Button("TopUp_Close").OnEscape().As(out var close),
                Ui.Primary("TopUp_Store", Icons.Shop).As(out var store),
                Ui.Primary("TopUp_Exchange", Icons.Swap).As(out var exchange))));

        controller.buyCurrencyBasicWindow = window;
        controller.openStoreButton = store.Object;
        controller.buyCurrencyButton = exchange.Object;
        controller.buyCurrencyConfirmationText = terms.Object.Add(new LocalizedLabelFormatted { key = "TopUp_Terms" });
        root.Add(controller);
        close.OnClick(controller.OnCloseWindowButton);
        exchange.OnClick(controller.OnBuyCurrencyBasicButton);
        store.OnClick(() => App.OpenLink(GlobalSettings.applicationSettings.StorePage));
    }
}
