using Verdane.Game.Development;

namespace Verdane.Scenarios.Development;

/// <summary>The test map, and what there is to measure on it.</summary>
public class TestMapScenarios
{
    private static readonly GameSetup Direct = new() { IsDevelopmentBuild = true, Start = StartPoint.Map, HasRelay = false };

    [Fact]
    public Task ADeveloperStartsOnTheTestGround() => Scenario.Run(Direct, async game =>
    {
        await game.UntilOnIsland();
        game.Screenshot("dev-ground");
        await game.Seconds(1);
        Assert.StartsWith("TrsDev", PlayerSaveController.Nickname);
        Assert.Equal(PlayerModelType.Male, UserSaveManager.CurrentPlayerSaveSlot.ModelType);
        Assert.Equal(SceneName.DevTest, GameSceneManager.ActiveScene);
    });
}
