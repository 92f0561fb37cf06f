/*
 * Lays out the table of a room's players as a caption line above a list whose rows come from one
 * template. Captions and rows both go through Line, and share NumberWidth, so that they get the
 * same padding and column widths. Build receives the player list controller from its caller and
 * passes it on to the view.
 */
namespace Verdane.Content.Screens;

/// <summary>The table of the room's players.</summary>
internal static class ScoreboardScreen
{
    public const float NumberWidth = 110;

    public static readonly TextLook OwnRow = new(nameof(OwnRow)) { Face = Theme.Accent };

    /// <summary>
    /// The cell component is created before its widgets, because the friend button binds to a
    /// method of that very cell. The assignments inside the Line call then fill its fields as the
    /// row is laid out.
    /// </summary>
    private static readonly Template Row = new("ScoreboardRow", root =>
    {
        var cell = root.Add(new ScoreboardPlayerCell { nicknameFontMaterial = TextLook.Plain, nicknameFontMaterialLocal = OwnRow });
        root.Shows(Line(
            cell.orderText = Ui.Strong().Centered().Width(40),
            cell.nicknameText = Ui.Strong().Untrusted().Grow(),
            cell.levelText = Number(),
            cell.killCountEnemiesText = Number(),
            cell.killCountPlayersText = Number(),
            cell.deathsText = Number(),
            Ui.Layers(cell.addFriendButton = AddFriend().OnClick(cell.AddFriendButton)).Width(34)).Height(46).Filled(Theme.Card));
    });

    /// <summary>
    /// The spaces of 40 and 34 stand in for the order number and the friend button of a row; change
    /// them together with the widths in Row.
    /// </summary>
    public static ScoreboardView Build(PlayerListController players) => Ui.Row(Ui.Panel(
        Ui.Header("Menu_Scoreboard"),
        Line(
            Ui.Space(40),
            Ui.Section("Scoreboard_Player").Grow(),
            Title("Level").As(out var level),
            Title("Scoreboard_Kills"),
            Title("Scoreboard_Deaths"),
            Ui.Space(34)).Height(28),
        Ui.SteadyList(Row).As(out var list)).Pad(Theme.Wide).Grow().MaxWidth(960).Aligned(Align.Start)).Along(Align.Center).Named("Scoreboard")
        .Object.Add(new ScoreboardView { playerListController = players, playerList = list, levelHeader = level.Object });

    public static StackLayout Line(params Component?[] cells) => Ui.Row(cells).Pad(12, 0);

    public static Label Number() => Ui.Strong().Centered().Width(NumberWidth);

    public static Label Title(string key) => Ui.Section(key).Centered().Width(NumberWidth);

    public static Button AddFriend() => Ui.IconButton(Icons.AddPerson, ButtonStyle.Quiet, 34);
}
