using Verdane.Game.Development;

namespace Verdane.Scenarios.Development;

/// <summary>The panel of developer tools, and what its commands do to the game.</summary>
public class DevPanelScenarios
{
    private static readonly GameSetup Alone = new() { IsDevelopmentBuild = true, HasRelay = false };

    [Fact]
    public Task ADeveloperOpensThePanelAndTunesTheCharacter() => Scenario.Run(Alone, async game =>
    {
        await game.ReachMenu();
        await game.Click("Developer tools");
        await game.CheckScreen("dev-lobby");
        await game.Press(Key.Escape);
        await game.Click("Lobby_PlaySolo");
        await game.UntilOnIsland();

        await game.Press(Key.F1);
        await game.CheckScreen("dev-character");
        var gold = game.Character.CurrencyBasic;
        await game.Click("+2500 gold");
        Assert.Equal(gold + 2500, game.Character.CurrencyBasic);
        await game.Press(Key.F1);
        Assert.False(DevPanelInGame.Instance.optionsPanel.Object.IsActive);
    });
}
