namespace Verdane.Scenarios.Vr;

/// <summary>What a player in a headset reads, and works with the beam of a hand.</summary>
public class PanelScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task TheHudHangsInTheWorld() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        await game.Seconds(1);
        game.Screenshot("menu");
        await game.Frames(2);
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        game.Screenshot("hud");
        await game.Frames(2);
        game.Headset.Head.Turn(new(8, 0));
        await game.Seconds(0.5f);
        game.Screenshot("hud-turned");
        await game.Frames(2);
        game.Headset.Head.Turn(new(80, 20));
        await game.Seconds(1);
        game.Screenshot("hud-turned-far");
        await game.Frames(2);
    });
}
