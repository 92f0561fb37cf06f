/*
 * Builds the windows that speak to the player: terms of use with the start-up screen, patch notes,
 * store, rating and gifts. Each method makes a controller, lays out a dialog whose buttons call
 * it, and fills in the widgets that the controller needs. PatchNotes and Store also hand out their
 * closing button without a click handler, which the caller must supply.
 */
namespace Verdane.Content.Screens;

/// <summary>The windows in which the game addresses the player: terms, news, gifts, the store and the rating.</summary>
internal static class NewsScreens
{
    private const int StarCount = 5;

    /// <summary>
    /// The template for one gift. GiftsFromCloudWindow receives it as its prefab, and the icon and
    /// amount are left empty for GiftDisplay.
    /// </summary>
    private static readonly Template GiftTile = new("Gift", root =>
    {
        var gift = root.Add(new GiftDisplay());
        root.Shows(Ui.Card(gift.icon = Ui.Icon(size: 52).Centered(), gift.amountText = Ui.Strong().Centered()).Width(100));
    });

    public static void AddTerms(SceneDraft scene)
    {
        var root = scene.Child("Terms");
        var terms = root.Add(new TermsOfUsePanelController());
        // The terms start inactive. The splash controller below holds them as its policyPanel, so
        // they are built before it.
        root.Inactive().Screen(ScreenOrders.Popup, Ui.Dialog(
            "Terms_Title",
            Ui.Text("Terms_Text"),
            Ui.Actions(
                PrivacyNotice.AddButton(scene, TermsOfUsePanelController.SeeDetails),
                Ui.Primary("Terms_Accept", Icons.Check).OnClick(terms.AcceptPolicy))).Width(540).Docked(Dock.Bottom, 40));

        var splash = scene.Child("StartingUp");
        splash.Screen(ScreenOrders.Lobby, Ui.Row(
            Ui.Strong("Popup_Loading").Muted().Hidden().As(out var caption),
            Ui.Spinner(22).Hidden().As(out var circle)).Docked(Dock.BottomRight, 28));
        splash.Add(new SplashScreenController { policyPanel = terms, loadingCircle = circle.Object, LoadingPanel = caption.Object });
    }

    public static PatchNotesView PatchNotes(SceneObject root, out Button close)
    {
        // The text is at most 360 high and leaves 220 for the rest of the dialog. With a least
        // canvas height of 500 it gets 280, and from 580 upwards it stays at 360.
        root.Modal(ScreenOrders.LobbyWindow, Ui.Dialog(
            default,
            Ui.Scroll(Ui.Text().Do(text => text.LineHeight = 1.55f).As(out var content))
                .Height(MathF.Min(360, UiCanvas.LeastSize.Y - 220)).As(out var scroll),
            Ui.Actions(close = Ui.Primary("PatchNotes_Close").OnEscape(takesEnter: true))).Part(out Label title).Width(600));
        // ScrollReset needs the scroll bar, so the scroll made above must have one.
        scroll.With(new ScrollRectContentCentering { scrollRect = scroll }).With(new ScrollReset { scrollbar = scroll.Bar! });
        return root.Add(new PatchNotesView { patchNotes = ReleaseNotes.Current, title = title, content = content });
    }

    public static CustomView Store(ApplicationSettingsData settings, out Button back)
    {
        var view = new CustomView { viewType = MenuViewType.Iap };
        var link = new ExternalLink { link = settings.StorePage };
        // The opener's alternative is the same ExternalLink that is attached to the dialog, so the
        // store page is set in one place.
        var opener = new StorePageOpener { alternativeLink = link };
        Ui.Layers(Ui.Dialog(
            "Store_Title",
            GoldSource(),
            GemSource(),
            Ui.Actions(back = Ui.Button("Menu_Back").Named("LeaveStore"), Ui.Primary("Store_Open", Icons.Cart).OnClick(opener.OpenStore)))
            .Width(540).Centered()).Named("Store").With(view).With(link).With(opener);
        return view;
    }

    public static StackLayout GoldSource() => Source(Icons.Coin, Theme.Gold, "Store_Gold");

    public static StackLayout GemSource() => Source(Icons.Gem, Theme.Premium, "Store_Gems");

    public static void AddRating(SceneObject root)
    {
        // The controller sits on the root and the dialog on a child, so hiding the window does not
        // switch the controller off.
        var rating = root.Add(new ApplicationRatingWindow { applicationRatingPanel = root.Child("Window") });
        // The stars are numbered from 1 to 5, so the button at index 0 is Star1. They are made
        // before the dialog because its row shows these same buttons.
        rating.starsButtons = [.. Enumerable.Range(1, StarCount).Select(Star)];
        rating.applicationRatingPanel.Modal(ScreenOrders.LobbyWindow, Ui.Dialog(
            "Rating_Title",
            Ui.Text("Rating_Text"),
            Ui.Row([.. rating.starsButtons]).Along(Align.Center),
            Ui.Actions(
                Ui.Button("Rating_Refuse").OnEscape().OnClick(rating.OnCancelReviewButton),
                rating.submitButton = Ui.Primary("Rating_Submit").OnClick(rating.OnSubmitStarsReviewButton))));
    }

    public static void AddGifts(SceneObject root)
    {
        // Each giver pairs a reward type with what pays it out: basic currency as gold and premium
        // currency as gems. A further kind of gift would need its own entry here.
        var gifts = root.Add(new GiftsFromCloudWindow
        {
            mainWindow = root.Child("Window"),
            giftPrefab = GiftTile,
            giftsGivers = [new(RewardType.CurrencyBasic, RewardGivers.Gold), new(RewardType.CurrencyPremium, RewardGivers.Gems)],
        });
        // Cancel only hides the window and claims nothing, while the other button claims all gifts
        // together.
        gifts.mainWindow.Modal(ScreenOrders.LobbyWindow, Ui.Dialog(
            "Gifts_Title",
            Ui.Row().Along(Align.Center).As(out var holder),
            Ui.Actions(
                Ui.Button("Popup_Cancel").OnEscape().OnClick(() => gifts.mainWindow.SetActive(false)),
                Ui.Primary("Popup_Claim", Icons.Gift).OnClick(gifts.ClaimAllGifts))));
        // The holder is created inside the dialog, so it can be assigned only after the layout is
        // built.
        gifts.giftsHolder = holder.Object;
    }

    /// <summary>
    /// The star's icon is handed to the selection controller, which has gold for a selected star
    /// and a faint colour for the others.
    /// </summary>
    private static Button Star(int number) =>
        Ui.Pressable(new Button(), ButtonStyle.Quiet, Ui.Icon(Icons.Star, 36).As(out var star)).Named($"Star{number}").Pad(8)
            .With(new ImageSelectionController { image = star, colorSelected = Theme.Gold, colorNotSelected = Theme.Faint });

    private static StackLayout Source(Sprite icon, Color color, string key) =>
        Ui.Card(Ui.Row(Ui.Emblem(icon, color), Ui.Text(key).Grow()).Gap(14));
}
