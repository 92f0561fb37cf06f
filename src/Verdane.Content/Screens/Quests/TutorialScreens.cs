/*
 * Builds three separate pieces of tutorial interface: the overlay that points at things during a
 * lesson, the popup window with its showcase cards, and the guide page that lists the popup
 * tutorials. Each public builder creates its widgets, stores them in the fields of a game
 * component and returns a component for the caller to use. The two row templates serve the guide
 * page, Showcase serves the window, and Hole and Finger serve the overlay.
 */
namespace Verdane.Content.Screens;

/// <summary>The overlay of the guided lessons, the window of the popup tutorials, and the menu page that lists those.</summary>
internal static class TutorialScreens
{
    /// <summary>
    /// Comes to 100 + 20 = 120, which puts the overlay in front of the menu but behind lobby
    /// windows at 200 and popups at 500.
    /// </summary>
    public const int OverlayOrder = ScreenOrders.Menu + 20;

    /// <summary>
    /// The number of cards in the popup window, and so the most pictures it can show side by side.
    /// </summary>
    private const int Showcases = 3;

    private static readonly Template TitleRow = new("TutorialRow", root =>
    {
        var button = Ui.Pressable(
            new SelectableButton(),
            ButtonStyle.Choice,
            Ui.Strong().Grow().As(out var title),
            Ui.Icon(Icons.Right, 18).Colored(Theme.Muted).As(out var icon)).Height(46);
        root.Shows(button);
        root.Add(new SimpleButtonSelectableCell { button = button, textField = title, Icon = icon });
    });

    private static readonly Template PointRow = new("TutorialPoint", root =>
    {
        // The checkbox serves as a bullet point, not as a control: it ignores the pointer, takes
        // no focus and is ticked from the start.
        root.Shows(Ui.Checkbox().Part(out Label text).Group(out var group).As(out var box));
        (group.BlocksPointer, box.TakesFocus) = (false, false);
        box.SetQuietly(true);
        root.Add(new CheckboxWithExpandableTextCell { toggle = box, descriptionText = text.Grow() });
    });

    /// <summary>
    /// The root is made inactive before anything is added, so the overlay stays out of sight until
    /// it is activated. Place and width affect only the banner with the description.
    /// </summary>
    public static TutorialOverlay Overlay(SceneObject root, Dock place = Dock.Bottom, float width = 480)
    {
        var description = Ui.Text().Centered().TextSize(19).Outlined();
        // The plate colour is forced to full opacity, so the dimmed scene does not show through
        // behind the text.
        var banner = Ui.Plate(description).Colored(Theme.Plate.WithAlpha(1))
            .Width(width).Pad(20, 12).Bordered(Theme.Accent, 2).Docked(place, 8);
        root.Inactive().Hud(
            OverlayOrder,
            Ui.Box(Color.Black.WithAlpha(0.42f)).Rounded(16).Floating().Do(dim => dim.IsCutOut = true).As(out var dim),
            Hole().As(out var hole),
            Hole().Hidden().As(out var secondHole),
            Finger().Floating().As(out var hand),
            Ui.Strong().Outlined().Colored(Theme.Accent).Floating().As(out var hint),
            banner);
        return root.Add(new TutorialOverlay
        {
            dimBackground = dim,
            hole = hole,
            secondaryHole = secondHole,
            singleTapImage = hand,
            tutorialText = hint,
            typewriter = banner.Object.Add(new TypewriterEffect { description = description, signDelay = 0.015f }),
            descriptionDisappearTime = 60,
        });
    }

    /// <summary>A pointer whose tip is its top left corner.</summary>
    public static Image Finger() =>
        Ui.Icon(Icons.Draw(fill: "M2 2L21 9.5L14.2 12.2L21 19L19 21L12.2 14.2L9.5 21Z"), 40).Colored(Theme.Accent);

    public static TutorialWindowController Window(SceneObject root)
    {
        // Created first because each showcase card registers itself with this window.
        var window = new TutorialWindowController();
        // ToArray runs the lazy query once, right here. Without it, every pass over the slots
        // would build new cards and register them with the window again.
        var slots = Enumerable.Range(0, Showcases).Select(_ => Showcase(window)).ToArray();
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            default,
            Ui.Row(slots).Across(Align.Fill),
            window.descriptionText = Ui.Text().MinHeight(48),
            Ui.Actions(
                Ui.Layers(window.previousButton = Ui.Button("Guide_Previous", Icons.Left)).As(out var back),
                window.nextButton = Ui.Primary("Guide_Next", Icons.Right).OnEscape(takesEnter: true),
                window.confirmButton = Ui.Primary("Guide_Done", Icons.Check).OnEscape(takesEnter: true))).Width(640).Part(out window.titleText));
        // The previous button sits in a wrapper, and the window gets that wrapper's object as
        // well. The place in the row can thus be handled apart from the button itself.
        window.previousPlace = back.Object;
        root.Add(new NoticeWindow { window = window });
        return root.Add(window);
    }

    /// <summary>
    /// The description component is made first, and the panel's widgets are written into its fields
    /// through out arguments and assignments. The page starts hidden, so whoever uses it has to
    /// activate its object.
    /// </summary>
    public static GuideView Guide()
    {
        var description = new TutorialDescription();
        var panel = Ui.Panel(
            Ui.Heading().As(out description.tutorialName),
            Ui.List(PointRow).Do(list => list.FitsEachRow = true).As(out description.infoList),
            Ui.Actions(description.playButton = Ui.Primary("Guide_Play", Icons.Play).Silent())).Grow().With(description);
        var page = Ui.Row(
            Ui.List(TitleRow).Width(360).As(out var titles),
            panel,
            Ui.EmptyNote(Icons.Book, "Guide_Empty").Grow().Hidden().As(out var empty)).Named("Guide").Across(Align.Fill).Gap(16).Hidden();
        // List, empty note and description meet in this controller, which sits on the same object
        // as the returned view.
        page.Object.Add(new TutorialsCategoryController
        {
            description = description,
            allTutorials = PopupTutorials.All,
            tutorialsRect = titles,
            emptyText = empty.Object,
        });
        return page.Object.Add(new GuideView());
    }

    /// <summary>
    /// Both holes of the overlay come from here, so they keep the same frame and rounding.
    /// </summary>
    private static Image Hole() => Ui.Frame(Theme.Accent, 3).Rounded(16).Floating();

    /// <summary>
    /// Returns the card and, as a side effect, adds its picture and texts to the window's list.
    /// Cards are registered in the order of the calls, which is also their order in the row.
    /// </summary>
    private static StackLayout Showcase(TutorialWindowController window)
    {
        var card = Ui.Well(
            Ui.Strong().Centered().As(out var top),
            Ui.Icon(size: 84).Centered().As(out var picture),
            Ui.Text().Centered().As(out var bottom)).Pad(14).Grow();
        window.imageWithSubtitleControllers.Add(new(card.Object, picture, top, bottom));
        return card;
    }
}
