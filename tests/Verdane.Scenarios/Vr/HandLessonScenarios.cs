using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>A newcomer with a headset on.</summary>
public class HandLessonScenarios
{
    [Fact]
    public async Task WhoeverObeysTheLessonsEndsWithAPistolAndMayGoOnWithoutAHeadset()
    {
        using var scenario = new Scenario(new GameSetup { Build = BuildKind.Vr, HasTutorial = true, HasRelay = false });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            Assert.True(GameSceneManager.IsSceneAdded(SceneName.Tutorial_GS));
            await new Pupil(game).PlayUntil(() => HavenChapter.FirstPistol.Quest.IsCompleted);
            await LookRound(game);
            await game.EarnTheFirstGift(place => game.StrideTo(place));
            Assert.True(PlayerCustomPropertiesController.GetLocalProperties().IsInMenu, "Enemies go on noticing who reads.");
            await game.HearOut();
            Assert.True(TutorialProgress.IsCompleted(TutorialProgressionState.EverythingCompleted));
            Assert.False(GameSceneManager.IsSceneAdded(SceneName.Tutorial_GS));
        });

        scenario.Setup = scenario.Setup with { Build = BuildKind.Pc };
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await new CampaignWalk(game).PlayUntil(() => Story.IsQuestStepInProgress(HavenChapter.FieldMedicine["Craft"]));
        });

        scenario.Setup = scenario.Setup with { Build = BuildKind.Vr };
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            Assert.Equal([SceneName.Verdane, SceneName.Verdane_PC_GS], GameSceneManager.Instance.GetLoadedScenes());
            await new HandWalk(game).PlayUntil(() => HavenChapter.FieldMedicine.Quest.IsCompleted);
        });
    }

    /// <summary>Whoever turns to one thing after the other stands still, but is about to do something.</summary>
    private static async Task LookRound(PlayedGame game)
    {
        await game.StrideTo(Places.Camp.Arrival.Position);
        for (var yaw = 0; yaw < 360; yaw += 90)
        {
            var seen = game.Position + Quaternion.FromYaw(yaw) * new Vector3(0, 1.5f, 5);
            await game.LookAt(() => seen);
            await game.Seconds(2);
        }

        Assert.True(Stage.Find<DailyRewardController>(includeInactive: true)!.ShouldActivateNewReward(), "The gift stops who looks round.");
    }
}
