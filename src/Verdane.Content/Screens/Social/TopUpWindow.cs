namespace Verdane.Content.Screens;

/// <summary>The window for a player who is short of money.</summary>
internal static class TopUpWindow
{
    public static void Add(SceneObject root, IapLinkWindowController controller)
    {
        var canvas = root.Screen(ScreenOrders.Popup, Ui.Modal(Ui.Dialog(
            "TopUp_Title",
            Ui.Row(Ui.Emblem(Icons.Coin, Theme.Gold, 52), Ui.Text("TopUp_Advice").Grow()),
            Ui.Text().As(out var terms),
            Ui.Actions(
                Ui.Button("TopUp_Close").OnEscape().As(out var close),
                Ui.Primary("TopUp_Store", Icons.Shop).As(out var store),
                Ui.Primary("TopUp_Exchange", Icons.Swap).As(out var exchange)))).Hidden().As(out var window));

        // The canvas has been there since before any popup that the player may be short of money in.
        window.With(new CanvasSortingFixer { canvas = canvas });
        controller.buyCurrencyBasicWindow = window.Object;
        controller.openStoreButton = store.Object;
        controller.buyCurrencyButton = exchange.Object;
        controller.buyCurrencyConfirmationText = terms.Object.Add(new LocalizedLabelFormatted { key = "TopUp_Terms" });
        root.Add(controller);
        close.OnClick(controller.OnCloseWindowButton);
        exchange.OnClick(controller.OnBuyCurrencyBasicButton);
        store.OnClick(() => App.OpenLink(GlobalSettings.applicationSettings.StorePage));
    }
}
