/*
 * Plays one start-up under a remote configuration that demands version 99.0.0, and checks that it
 * ends at the update prompt.
 */
namespace Verdane.Scenarios;

public class StartUpScenarios
{
    [Fact]
    public async Task ABuildThatIsTooOldAsksForAnUpdateAndGoesNoFurther()
    {
        using var scenario = new Scenario();
        Directory.CreateDirectory(scenario.DataFolder());
        // Written before Play, so that the configuration is already there when the game starts.
        File.WriteAllText(Path.Combine(scenario.DataFolder(), ServiceRemoteConfigController.FileName), """{ "MinAppVersion": "99.0.0" }""");
        await scenario.Play(async game =>
        {
            game.ExpectError("");
            await game.Until(() => Stage.Find<TermsOfUsePanelController>() is { StepState: InitSequenceStepState.Running });
            Stage.Find<TermsOfUsePanelController>()!.AcceptPolicy();
            await game.Reach("StartUp_UpdateButton", timeout: 60);
            await game.CheckScreen("update-needed");
            // Ten seconds give a start-up that wrongly went on the time to bring up the lobby.
            await game.Seconds(10);
            Assert.Null(Stage.Find<LobbyMenuController>());
        });
    }
}
