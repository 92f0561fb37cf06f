/*
 * Drives a solo player from the menu onto the island in a VR build without a relay, and takes a
 * picture at either end.
 */
namespace Verdane.Scenarios.Vr;

public class EyeScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task APlayerInAHeadsetGoesFromTheMenuOntoTheIsland() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        await game.Seconds(1);
        game.Screenshot("vr-menu");
        await game.Frames(2);
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();
        // The second picture is to show the island, not the loading screen.
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        game.Screenshot("vr-island");
        await game.Frames(2);
    });
}
