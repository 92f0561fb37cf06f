/*
 * Lays out the development panel's page for joining rooms, filling the lobby with dummy ones and
 * crashing the game. Add makes the DevRelayTools first and gives it the same drop-down and figures
 * that the panel shows, so its commands work on what is seen there. The buttons are then bound to
 * methods of the tools or of the crash button.
 */
namespace Verdane.Development;

/// <summary>Rooms to join, and rooms to fill the lobby with.</summary>
internal static class RoomsPage
{
    /// <summary>
    /// Goes into both the button's words and its call, so the two agree.
    /// </summary>
    private const int ManyRooms = 10;

    public static void Add(DevPanel panel)
    {
        var stats = panel.Figures.Add(out var figures);
        stats.Add(new DevNetworkStats { text = figures });

        var maps = Ui.DropDown();
        var tools = panel.Root.Add(new DevRelayTools { mapData = GameMaps.All, mapsList = maps, networkStats = stats });
        // Has to exist before the page is put together: As fills its counter while the arguments
        // are evaluated, and With attaches it afterwards.
        var crash = new AppKillDevButton();
        panel.Page("Rooms", Icons.Signal,
            Ui.Tools("Join", maps, Ui.Commands(
                Ui.Command("Join a room on this map", () => tools.JoinDevelopmentRoom("devRoom")),
                Ui.Command("Join the test map", tools.JoinDevScene),
                Ui.Command("Leave the room", tools.LeaveRoom),
                Ui.Command("Cut the connection", tools.TestDisconnect),
                Ui.Command("This room's settings", tools.ShowRoomSettings),
                Ui.Command("Show or hide figures", tools.ShowNetworkStats))),
            Ui.Tools("Rooms that nobody can join", Ui.Commands(
                Ui.Command("Story, free places", tools.CreateDummyClassicRoom),
                Ui.Command("PVP, free places", tools.CreateDummyPvpRoom),
                Ui.Command("Story, full", tools.CreateDummyClassicFullRoom),
                Ui.Command("PVP, full", tools.CreateDummyPvpFullRoom),
                Ui.Command($"{ManyRooms} of all kinds", () => tools.CreateClusterDummyRooms(ManyRooms)),
                Ui.Command("Take the next name", () => tools.CreateClusterSameNameRooms(1)))),
            Ui.Tools("Crash the game", Ui.Row(
                Ui.Text(Ui.Literal("Clicks left")).OneLine().Grow(),
                Ui.Strong().As(out crash.counter),
                Ui.Command("Crash", crash.ClickButton))).With(crash));
    }
}
