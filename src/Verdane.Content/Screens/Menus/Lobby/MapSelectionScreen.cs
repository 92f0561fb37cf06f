/*
 * Builds the window where the player picks a map and a play mode. Build gives the controller the
 * Card template, the list of maps and an empty row to hold the cards, so no card is made here. The
 * join button is tied to the controller through a PlayButton: a click goes to PlayButton.OnClick,
 * and the window's OnPlayButton event leads to JoinGame.
 */
namespace Verdane.Content.Screens;

/// <summary>The choice of map and play mode.</summary>
internal static class MapSelectionScreen
{
    /// <summary>
    /// Each card gets its own view, whose fields are filled while the layout is built. The two
    /// overlays and the selection frame start hidden, so an untouched card shows just its picture
    /// and name.
    /// </summary>
    private static readonly Template Card = new("MapCard", root =>
    {
        var view = root.Add(new SingleMapSelectionView());
        root.Shows(Ui.Choice(Ui.Column(
            Ui.Layers(
                view.image = Ui.Icon(size: 420),
                Locked(Icons.Clock, Ui.Strong("Maps_ComingSoon").Centered()).As(out var comingSoon),
                Locked(Icons.Lock, view.requiredLevelText = Ui.Formatted(Ui.Strong().Centered(), "Maps_RequiredLevel"))
                    .As(out var levelLock))
                .Masked(Theme.Radius),
            view.mapNameText = Ui.Heading().Centered()))
            .Named("Map").Pad(12).Holding(Ui.Frame(Theme.Accent).Hidden().As(out var selected)).OnClick(view.ButtonClick));
        (view.commingSoonDisplay, view.requiredLevelLock, view.selectedDisplay) = (comingSoon.Object, levelLock.Object, selected.Object);
    });

    public static MapSelectionWindowController Build()
    {
        // The window exists before the page because the back button binds to its method and the
        // switches are stored in it during the build.
        var window = new MapSelectionWindowController { singleMapViewPrefab = Card, mapsData = GameMaps.All };
        Ui.Page(
            Ui.PageHeader("Lobby_ChooseMap", Ui.CloseButton().Named("Back").OnEscape().OnClick(window.BackButton)),
            Ui.Row(
                Ui.Row().Gap(Theme.Wide).As(out var cards),
                Ui.Panel(
                    Ui.Section("Maps_Mode"),
                    Ui.Setting("Maps_Single", window.singleSwitch = Switch()),
                    Ui.Setting("Maps_Pvp", window.pvpSwitch = Switch()),
                    Ui.Row(Ui.Icon(Icons.Lock, 16).Colored(Theme.Muted),
                        window.pvpLockText = Ui.Formatted(Ui.Small().Muted().Grow(), "Maps_PvpLock"))
                        .As(out var pvpLock),
                    Ui.Space(Theme.Gap),
                    Ui.Primary(default, Icons.Play).Named("JoinGame").Height(52).Part(out Label caption).As(out var join))
                        .Width(360).Grow(0).Centered())
                .Gap(32).Along(Align.Center).Grow()).Named("MapSelection").With(window);
        (window.mapsViewsHolder, window.pvpLock) = (cards.Object, pvpLock.Object);

        // PlayButton holds the window and the window's event calls PlayButton, so the event can be
        // wired only when both exist.
        var play = join.Object.Add(new PlayButton { text = caption, joinGameText = "Maps_Play", mapSelectionWindowController = window });
        join.OnClick(play.OnClick);
        window.OnPlayButton.Wire(play.JoinGame);
        return window;
    }

    private static SwitchOnOff Switch() => Ui.Switch().Object.Add(new SwitchOnOff { invokeAtStart = false });

    /// <summary>
    /// The column is returned hidden, and the card's view receives its object to turn it on.
    /// </summary>
    private static StackLayout Locked(Sprite icon, Component caption) =>
        Ui.Column(Ui.Icon(icon, 40).Centered(), caption).Along(Align.Center).Filled(Theme.Scrim).Hidden();
}
