/*
 * Checks that one game can pass between headset and desktop. A single Scenario is played three
 * times: in VR through the lessons, on PC up to the crafting step of a later quest, and in VR
 * again until that quest is completed. Only the build in the setup changes between the runs, and
 * each run goes on from the progress of the one before, so their order matters.
 */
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
            // HasTutorial is still set, but with the lessons completed only the two island scenes
            // may be loaded.
            Assert.Equal([SceneName.Verdane, SceneName.Verdane_PC_GS], GameSceneManager.Instance.GetLoadedScenes());
            await new HandWalk(game).PlayUntil(() => HavenChapter.FieldMedicine.Quest.IsCompleted);
        });
    }
}
