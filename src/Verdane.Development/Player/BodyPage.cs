/*
 * Builds the Player page: buttons for health and needs, then the rows for clothes. A single
 * DevPlayerTools on the panel's root serves all the buttons, so its toggles keep their state from
 * one press to the next.
 */
namespace Verdane.Development;

/// <summary>What can happen to the player: health, needs, speed and looks.</summary>
internal static class BodyPage
{
    public static void Add(DevPanel panel)
    {
        var player = panel.Root.Add(new DevPlayerTools());
        // ChangePoison takes percent, so the two poison buttons pass changes of 0.1 and -1 to the
        // need.
        panel.Page(
            "Player",
            Icons.Person,
            Ui.Tools("Health", Ui.Commands(
                Ui.Command("God mode", player.GodMode),
                Ui.Command("Immortality", player.Imortality),
                Ui.Command("Suicide", player.Suicide),
                Ui.Command("Run like a car", player.MakeMoveSpeedFast))),
            Ui.Tools("Needs", Ui.Commands(
                Ui.Command("Starve", player.Starve),
                Ui.Command("Dehydrate", player.Dehydrate),
                Ui.Command("Exhaust", player.Exhaust),
                Ui.Command("+10% poison", () => player.ChangePoison(10)),
                Ui.Command("Cure the poison", () => player.ChangePoison(-100)))),
            ClothesTools.Build(panel));
    }
}
