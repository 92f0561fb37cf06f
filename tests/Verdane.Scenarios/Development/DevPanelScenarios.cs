using Verdane.Game.Development;

namespace Verdane.Scenarios.Development;

/// <summary>The panel of developer tools, and what its commands do to the game.</summary>
public class DevPanelScenarios
{
    private static readonly GameSetup Alone = new() { IsDevelopmentBuild = true, HasRelay = false };

    [Fact]
    public Task ADeveloperTunesTheCharacterAndTheWorld() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        await game.Click("Developer tools");
        await game.CheckScreen("dev-lobby");
        await game.Press(Key.Escape);
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();
        await game.Seconds(2);

        await game.Press(Key.F1);
        foreach (var page in (string[])["Player", "Travel", "World", "Quests", "Skills", "Growth"])
        {
            await game.Click(page);
            await game.CheckScreen($"dev-{page}");
        }

        await game.Press(Key.F1);
        Assert.False(DevPanelInGame.Instance.optionsPanel.Object.IsActive);
    });
}
