/*
 * Builds the windows that ask, inform or make the player wait: dialogs, passing notices, the
 * loading panel and the cutscene player. Each method puts its widgets on the given root, fills the
 * controller's fields with them and returns the controller added to that root. The dialogs and the
 * loading panel go through Modal, the notices through Notice, and the cutscene sets up its own
 * screen. All of these leave the root inactive, so nothing shows until it is activated.
 */
namespace Verdane.Content.Screens;

/// <summary>The popups that tell or ask something.</summary>
internal static class MessagePopups
{
    private const int MessageButtons = 3;

    /// <summary>
    /// Derives a text key from each enum name, so Cancel becomes Popup_Cancel and a new PopupResult
    /// needs a matching text. Both message windows share this one list, so a change to it in one
    /// would reach the other.
    /// </summary>
    private static readonly List<ButtonsToLocalizationKey> Answers =
        [.. Enum.GetValues<PopupResult>().Select(answer => new ButtonsToLocalizationKey(answer, $"Popup_{answer}"))];

    /// <summary>
    /// Makes a dialog with a fixed set of three buttons, whose captions are handed to the window
    /// along with them.
    /// </summary>
    public static MessageWindowController Message(SceneObject root)
    {
        var window = new MessageWindowController { buttonsToLocalizationKey = Answers };
        // Slot is a new variable in each pass, so every handler reports its own number. Slot 0
        // gets the primary style.
        foreach (var slot in Enumerable.Range(0, MessageButtons))
        {
            var button = Ui.Button(style: slot == 0 ? ButtonStyle.Primary : null).Named($"Answer{slot}").Part(out Label caption);
            window.buttons.Add(new(button.OnClick(() => window.OnSlotClick(slot)), caption));
        }

        // The row shows the slots as 2, 1, 0, which puts the primary button last. Only the display
        // is reversed: window.buttons stays in slot order, so the numbers given to OnSlotClick
        // still match it.
        root.Modal(ScreenOrders.Message, Ui.Dialog(
            default,
            window.messageText = Ui.Text(),
            Ui.Actions([.. window.buttons.Select(slot => slot.Button).Reverse()])).Part(out window.titleText).As(out var dialog));
        // Takes the dialog's first child as the header, so this depends on the order in which
        // Ui.Dialog adds its parts.
        window.header = dialog.Object.Children[0];
        // No answer button is bound to Escape here; going back calls Dismiss instead.
        root.Add(new BackButtonClickTrigger { goBack = window.Dismiss });
        return root.Add(window);
    }

    /// <summary>
    /// Has a single button, which Escape and Enter press as well, so each of these ways out runs
    /// OnButton.
    /// </summary>
    public static MessageWindowTutorialController TutorialMessage(SceneObject root)
    {
        var window = new MessageWindowTutorialController { buttonsToLocalizationKey = Answers };
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            default,
            window.messageText = Ui.Text(),
            Ui.Actions(window.button = Ui.Primary().Part(out window.buttonText).OnEscape(takesEnter: true).OnClick(window.OnButton)))
                .Part(out window.titleText));
        return root.Add(window);
    }

    /// <summary>
    /// Escape is bound to No, so backing out of the dialog declines the deletion.
    /// </summary>
    public static DeleteConfirmationWindowController DeleteConfirmation(SceneObject root)
    {
        var window = new DeleteConfirmationWindowController();
        root.Modal(ScreenOrders.Popup, Ui.Dialog(
            default,
            window.descriptionText = Ui.Text(),
            Ui.Actions(
                Ui.Button("Popup_No").OnEscape().OnClick(window.OnNoButton),
                Ui.Button("Popup_Yes", Icons.Trash, ButtonStyle.Danger).OnClick(window.OnYesButton))).Part(out window.titleText));
        return root.Add(window);
    }

    /// <summary>
    /// The Notice call that fills text also yields the plate, so text has to come first in the
    /// initializer.
    /// </summary>
    public static InfoLabelController InfoLabel(SceneObject root) =>
        root.Add(new InfoLabelController { text = Notice(root, Icons.Info, plate => plate.Docked(Dock.Bottom, 0), out var plate), plate = plate });

    /// <summary>
    /// The place at the top is left to the current front end, so it can differ between front ends.
    /// </summary>
    public static PopupNotificationController Notification(SceneObject root) =>
        root.Add(new PopupNotificationController { text = Notice(root, Icons.Bell, plate => FrontEnd.Current.Screens.DockAtTop(plate, 170), out _) });

    /// <summary>At the player's feet, so that it does not cover what it tells them to follow.</summary>
    public static TutorialMobileNotificationController TutorialHint(SceneObject root) =>
        root.Add(new TutorialMobileNotificationController
        {
            infoText = Notice(root, Icons.Help, plate => plate.Docked(Dock.Bottom, InfoLabelController.MarginInPlay), out _),
        });

    /// <summary>
    /// Offers no button and binds no Escape, so the player cannot dismiss it from here.
    /// </summary>
    public static LoadingWindowController Loading(SceneObject root)
    {
        root.Modal(ScreenOrders.Popup, Ui.Panel(
            Ui.Spinner().Centered(),
            Ui.Text().Centered().With(new LoadingDotsInLabel()).As(out var message),
            Ui.Bar(Theme.Accent, 6).As(out var bar)).Pad(Theme.Wide).Width(360));
        return root.Add(new LoadingWindowController { messageText = message, loadingBar = bar, defaultDescriptionKey = "Popup_Loading" });
    }

    public static CutsceneWindowController Cutscene(SceneObject root)
    {
        // Later layers lie over earlier ones: the black cover at the back, then the film's area,
        // then the hint with its ring. The cover catches the pointer, which keeps presses from
        // reaching what lies behind.
        var canvas = root.Inactive().Screen(
            ScreenOrders.Cutscene,
            Ui.Cover(Color.Black).Do(cover => cover.CatchesPointer = true).As(out var surround),
            Ui.Area().Stretched().As(out var screen),
            Ui.Row(Ui.Strong("Popup_HoldToSkip").Outlined(), Ui.Ring(Theme.Accent, 30).As(out var ring))
                .Group(out var hint).Docked(Dock.BottomRight, 32));
        FrontEnd.Current.Screens.PlaceFilm(canvas, surround);

        root.Add(new NoticeWindow());
        // Any one of the four bindings works the skip action, so keyboard, pointer, gamepad and XR
        // controller need no code of their own. The hint asks for a hold, and the ring is handed
        // over as the bar for it.
        return root.Add(new CutsceneWindowController
        {
            videoPlayer = screen.Object.Add(new FilmPlayer { Speaker = root.Add(new SoundSource { Bus = GameAudio.Cutscene }) }),
            skipAction = new BoundAction("SkipCutscene", ActionKind.Button)
                .Bind("<Keyboard>/anyKey").Bind("<Pointer>/press").Bind("<Gamepad>/buttonSouth").Bind("<XRController>/triggerPressed"),
            skipBar = ring,
            skipHint = hint,
            timeToSkip = 0.7f,
        });
    }

    /// <summary>Makes a sleeping screen of a dialog.</summary>
    public static void Modal(this SceneObject root, int order, Component dialog) => root.Inactive().Screen(order, Ui.Modal(dialog));

    /// <summary>
    /// Builds a notice on the HUD and not in a modal. The dock function receives the finished plate
    /// and decides its place, which is all that differs in layout between the callers. The label is
    /// returned for the text, and the plate's rectangle comes out for callers that need it.
    /// </summary>
    private static Label Notice(SceneObject root, Sprite icon, Func<StackLayout, StackLayout> dock, out UiRect plate)
    {
        var notice = dock(Ui.Plate(Ui.Row(Ui.Icon(icon, 22).Colored(Theme.Accent), Ui.Text().Grow().As(out var text)))
            .Pad(16, 10).MaxWidth(560).Colored(Theme.Panel));
        root.Inactive().Hud(ScreenOrders.Notice, notice);
        plate = notice.Rect;
        return text;
    }
}
