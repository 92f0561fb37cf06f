/*
 * Takes a headset player from the menu to the island through the solo button, with pictures before
 * and after; reaching the island is the whole test.
 */
namespace Verdane.Scenarios;

public class FirstStepsScenarios
{
    private static readonly GameSetup Vr = new() { Build = BuildKind.Vr };

    [Fact]
    public Task APlayerInAHeadsetGoesFromTheMenuOntoTheIsland() => Scenario.Run(Vr, async game =>
    {
        await game.ReachMenu();
        await game.Seconds(1);
        game.Screenshot("vr-menu");
        await game.Frames(2);
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();
        game.Screenshot("vr-arrival");
        await game.Frames(2);
    });
}
