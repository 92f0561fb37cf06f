/*
 * Builds the popup that lists the players in the room, with one row template and one title line
 * for story and another of each for PvP. Both title lines are placed in the window, and the popup
 * controller gets their objects along with both templates. The controllers sit on the root, while
 * the visible part is a child that sleeps until it is opened.
 */
using static Verdane.Content.Screens.ScoreboardScreen;

namespace Verdane.Content.Screens;

/// <summary>The short list of who is in the room.</summary>
internal static class PlayerListPopup
{
    /// <summary>
    /// Templates are made once and shared by every popup that is built, so they must hold nothing
    /// that belongs to one player or room.
    /// </summary>
    private static readonly Template StoryRow = Row(isPvp: false);
    private static readonly Template PvpRow = Row(isPvp: true);

    public static PlayerListWindowController Build(SceneObject root, PlayerListController players)
    {
        var popup = new PlayerListWindowController
        {
            playerListController = players,
            storyPanelTemplate = StoryRow,
            pvpPanelTemplate = PvpRow,
        };
        // Modal deactivates the object it is called on, so a child of its own lets the window
        // sleep without switching off the controllers on root.
        var window = root.Child("Window");
        window.Modal(ScreenOrders.Popup, Ui.Panel(
            Ui.Header("Popup_Players", Ui.CloseButton().OnEscape().OnClick(popup.HidePopupWindow)),
            Titles("Scoreboard_Kills").As(out var story),
            Titles("Scoreboard_PlayerKills").As(out var pvp),
            Ui.Scroll().Gap(4).As(out var list)).Pad(Theme.Wide).Sized(680, 440));

        window.Add(new UiWindow());
        (popup.storyTopBar, popup.pvpTopBar) = (story.Object, pvp.Object);
        // Starts with the story row as its template; the popup holds both templates.
        popup.panelsContainer = root.Add(new PlayerPanelContainerController
        {
            playerPanelPrefab = StoryRow,
            playerPlanelsContainer = list.Content.Object,
            window = window,
        });
        return root.Add(popup);
    }

    /// <summary>
    /// The spaces of 24 and 34 match the rank badge and the friend button in Row, so the titles
    /// stand over their columns. Change them together.
    /// </summary>
    private static StackLayout Titles(string killsKey) =>
        Line(Ui.Space(24), Ui.Section("Scoreboard_Player").Grow(), Title("Level"), Title(killsKey), Ui.Space(34));

    /// <summary>
    /// Both kill counts are created in either case, so the panel's fields are always set, and the
    /// one that does not fit is hidden: enemies in PvP, players in story.
    /// </summary>
    private static Template Row(bool isPvp) => new(isPvp ? "PvpPlayerRow" : "PlayerRow", root =>
    {
        var row = root.Add(new PlayerPanel
        {
            nickNameFont = TextLook.Plain,
            nickNameFontLocalPlayer = OwnRow,
            nickNameFontFriend = new TextLook("Friend") { Face = Theme.Good },
        });
        // The friend button sits in a layer with a fixed width of 34, so the columns stay in line
        // when the button alone is hidden.
        root.Shows(Line(
            row.badgeSelector = Ui.RankBadge(24),
            row.nicknameText = Ui.Strong().Untrusted().Grow(),
            row.levelText = Number(),
            row.killCountEnemiesText = Number(),
            row.killCountPlayersText = Number(),
            Ui.Layers(AddFriend().OnClick(row.OnAddFriendButton).As(out var addFriend)).Width(34)).Height(44).Filled(Theme.Card));

        (isPvp ? row.killCountEnemiesText : row.killCountPlayersText).Hidden();
        row.addFriendButton = addFriend.Object;
    });
}
