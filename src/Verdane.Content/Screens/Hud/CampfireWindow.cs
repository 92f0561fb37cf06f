/*
 * Builds the campfire window, with its cooking and travel pages, and the HUD's rest timer. Add
 * makes both pages first, since the tabs and the layered panel are built from the same list of
 * views, then attaches the controller and registers the panel as a world window. The pages share
 * one close button, and each has its own view component holding the widgets it works with.
 */
namespace Verdane.Content.Screens;

/// <summary>The window at a campfire. It keeps to the side, so that the player is seen sitting at the fire.</summary>
internal static class CampfireWindow
{
    /// <summary>
    /// One row of the travel list, which Travel hands to its view as the template for locations.
    /// </summary>
    private static readonly Template Destination = new("CampfireDestination", root =>
    {
        var button = Ui.Pressable(
            new SelectableButton(),
            ButtonStyle.Choice,
            Ui.Text().OneLine().Grow().As(out var name),
            Ui.Icon(Icons.Lock, 14).Colored(Theme.Muted).As(out var padlock)).Height(38);
        root.Shows(button);
        root.Add(new FastTravelDropdownButtonController
        {
            button = button,
            text = name,
            lockIcon = padlock,
            notificationNode = Badges.On(button, null),
            storyQuestToShowNotification = PopupTutorials.BeforeTravelling,
        });
    });

    public static void Add(SceneDraft scene)
    {
        var close = Ui.CloseButton().Named("CloseCampfire");
        // The order counts: view 0 goes with the cooking tab and is the one shown at first, view 1
        // with the travel tab.
        var window = new CampfireViewController { views = [Baking(close), Travel(close).Hidden()] };
        window.tabs = Ui.PageTabs(("Campfire_Cook", Icons.Fire, window.views[0]), ("Campfire_Travel", Icons.Map, window.views[1]));
        // Group fills the controller's canvasGroup and With puts the controller on the panel, so
        // both are done before the window is placed and registered.
        var panel = Ui.Panel(Ui.Header("Campfire_Title", close), window.tabs, Ui.Layers([.. window.views]).Grow())
            .Width(384).Group(out window.canvasGroup).With(window);
        scene.FrontEnd.Screens.PlaceBesideFire(window);
        window.lifecycleEvents = scene.AddWorldWindow(InteractableWindowType.Campfire, panel);
    }

    public static LayerLayout RestTimer()
    {
        var panel = Ui.Plate(
            Ui.Row(
                Ui.Icon(Icons.Sleep, 16).Colored(Theme.Info),
                Ui.Strong("Campfire_Resting").Grow(),
                Ui.Small().OneLine().As(out var time)).Gap(6),
            Ui.Bar(Theme.Info, 7).As(out var bar)).Width(200).Hidden();
        // The controller sits on the outer layer and not on the panel it is given, so hiding the
        // panel does not switch the controller off with it.
        return Ui.Layers(panel).Named("RestTimer").With(new RestTimerController { timePanel = panel.Object, slider = bar, time = time });
    }

    private static CampfireBakingView Baking(Button close)
    {
        // Made before the layout, so that the out arguments can write into its fields, and added
        // to the column only once they are filled.
        var page = new CampfireBakingView { closeButton = close };
        // The three notes share the grid's space. Only the one for nothing raw starts visible; the
        // other two stay hidden until they are called for.
        var column = Ui.Column(
            Ui.Layers(
                Ui.CellGrid(ItemCells.Cell).As(out page.itemList),
                Ui.EmptyNote(Icons.Food, "Campfire_NothingRaw").As(out var nothingRaw),
                Ui.EmptyNote(Icons.Wood, "Campfire_NeedsSkewer").Hidden().As(out var noSkewer),
                Ui.EmptyNote(Icons.Fire, "Headset_RoastByHand").Hidden().As(out var byHand)).Grow(),
            Ui.Primary("Campfire_Bake", Icons.Fire).As(out page.bakeButton));
        (page.noBakingItemsText, page.noRequiredItemsText, page.byHandText) = (nothingRaw.Object, noSkewer.Object, byHand.Object);
        return column.Named("Baking").Object.Add(page);
    }

    /// <summary>
    /// The list is built empty: the view gets the row template and the content object that rows
    /// belong under.
    /// </summary>
    private static CampfireFastTravelView Travel(Button close) =>
        Ui.Column(Ui.Scroll().Gap(Theme.Tight).As(out var list), Ui.Primary("Campfire_SetOff", Icons.Run).As(out var confirm))
            .Named("Travel")
            .Object.Add(new CampfireFastTravelView
            {
                locationButtonTemplate = Destination.Get<FastTravelDropdownButtonController>(),
                locationButtonsParent = list.Content.Object,
                confirmButton = confirm,
                closeButton = close,
            });
}
