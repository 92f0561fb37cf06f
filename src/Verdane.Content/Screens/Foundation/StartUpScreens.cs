/*
 * Builds the boot scene's splash, autosave notice and messages, on screens of order 0, 1 and 910,
 * so that the messages lie over the loading screen's 900. Each method lays out its widgets, puts a
 * controller on the root with references to them, and returns a controller to the caller.
 */
namespace Verdane.Content.Screens;

/// <summary>What the boot scene shows around its steps.</summary>
internal static class StartUpScreens
{
    private const int MessagesOrder = LoadingScreens.Order + 10;
    private const float NoticeSeconds = 1.2f;

    public static SplashScreenVideoController AddSplash(SceneObject root)
    {
        var screens = FrontEnd.Current.Screens;
        root.Screen(
            0,
            screens.SplashBackdrop(),
            Ui.Area(screens.LoadingBackdrop(), Artwork.Logo().Docked(Dock.Top, 70)).Stretched().As(out var background),
            Ui.Area().Stretched().As(out var screen));
        return root.Add(new SplashScreenVideoController
        {
            videosOnSplashScreen = [GameFilms.Splash],
            videoPlayer = screen.Object.Add(new FilmPlayer()),
            backgroundEffects = background.Object,
        });
    }

    public static TimedShowMessageStep AddAutoSaveNotice(SceneObject root)
    {
        root.Screen(1, Ui.Row(Ui.Icon(Icons.Save, 22), Ui.Strong().As(out var text)).Docked(Dock.Bottom, 90).Hidden().As(out var notice));
        // The label is made without text, and this container ties it to its key.
        notice.With(new LocalizedComponentsContainer { localizedObjs = [new(text, "StartUp_AutoSave")] });
        return root.Add(new TimedShowMessageStep { objectToShow = notice.Object, showTime = NoticeSeconds });
    }

    public static UpdateAppWindowController AddMessages(SceneObject root)
    {
        root.Screen(MessagesOrder, Ui.Column(
            Ui.Dialog("StartUp_UpdateTitle", Ui.Text("StartUp_Update"), Ui.Actions(Ui.Primary("StartUp_UpdateButton").As(out var update)))
                .Hidden().As(out var updateWindow),
            Ui.Dialog(
                "StartUp_ErrorTitle",
                Ui.Text().As(out var reason),
                Ui.Actions(Ui.Button("StartUp_Quit", Icons.Power).OnClick(App.Quit)))
                .Hidden().As(out var errorPanel)).Docked(Dock.Center));

        // Only the update step is returned below; the error panel is left to this controller,
        // which gets the label for the reason and the table of errors.
        root.Add(new InitErrorMessageController
        {
            errorMessageObject = errorPanel.Object,
            errorMessageText = reason,
            errors = GameDisplays.StartUpErrors,
        });
        var step = root.Add(new UpdateAppWindowController { updateWindow = updateWindow.Object });
        // Wired last, because the button is made with the layout, before the step it must call
        // exists.
        update.OnClick(step.OnUpdateButtonClick);
        return step;
    }
}
