/*
 * Builds the loading screen, a hidden full-size area with logo, tip, bar and status line, and
 * hands its widgets to a controller. AddPopup goes through the short Add, which takes the current
 * front end's backdrop and passes it to the full one.
 */
namespace Verdane.Content.Screens;

internal static class LoadingScreens
{
    /// <summary>In front of everything but the messages that start-up ends in.</summary>
    public const int Order = 900;

    /// <summary>
    /// Tips are looked up by the keys Tip_1 to Tip_8, so this must match the texts that exist.
    /// </summary>
    private const int TipCount = 8;

    public static LoadingScreenController Add(SceneObject root) => Add(root, FrontEnd.Current.Screens.LoadingBackdrop());

    public static LoadingScreenController Add(SceneObject root, UiRect? backdrop)
    {
        // The connecting text is hidden on its own as well as with the whole area, so showing the
        // area does not bring it up.
        root.Screen(Order, Ui.Area(
            backdrop,
            Artwork.Logo().Docked(Dock.Top, 70).As(out var logo),
            Ui.Column(
                Ui.Text().Centered().Height(44).As(out var tip),
                Ui.Bar(Theme.Accent, 6).Do(bar => bar.Value = 0).As(out var progress),
                Ui.Row(
                    Ui.Spinner(16),
                    Ui.Small().Muted().As(out var description),
                    Ui.Small("Loading_Connecting").Muted().Hidden().As(out var connecting)).Along(Align.Center).Height(20))
                .Width(720).Docked(Dock.Bottom, 48)).Stretched().Hidden().As(out var background));

        return root.Add(new LoadingScreenController
        {
            loadingScreenBackground = background.Object,
            logo = logo.Object,
            loadingBar = progress,
            descriptionText = description,
            connectingPanel = connecting.Object,
            loadingMenuDescriptionLocKey = "Loading_Menu",
            loadingGameDescriptionLocKey = "Loading_Game",
            tips = tip.Object.Add(new TipsController
            {
                tipText = tip,
                tipsKeyContainter = [.. Enumerable.Range(1, TipCount).Select(number => $"Tip_{number}")],
            }),
        });
    }

    /// <summary>Adds the loading screen as a popup of the scene.</summary>
    public static TopDownLoadingScreenController AddPopup(SceneObject root)
    {
        // The screen gets a child of its own, because the popup's controller sits on the root and
        // is handed that child as its interface.
        var screen = Add(root.Child("Screen"));
        return root.Add(new TopDownLoadingScreenController { loadingScreenUI = screen.Object, loadingScreenController = screen });
    }
}
