/*
 * Checks on three builds that the end of a quest is announced to a player who keeps running, while
 * the lesson that belongs to it waits until the player stands still and no enemy threatens. Run
 * holds the movement input until a condition is met and fails if a lesson opens meanwhile. It
 * doesn't let go of the input, so Stop has to follow before anything that needs a player at rest.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

/// <summary>A newcomer who is off again before anybody has finished.</summary>
public class RestlessScenarios
{
    private static TutorialWindowController? Lesson => Stage.Find<TutorialWindowController>();

    [Theory]
    [InlineData(BuildKind.Pc, 1280, 720)]
    [InlineData(BuildKind.Phone, 1600, 740)]
    [InlineData(BuildKind.Vr, 1280, 720)]
    public Task EndingsAndLessonsReachWhoeverRunsOn(BuildKind build, int width, int height) =>
        Scenario.Run(new GameSetup { Build = build, Width = width, Height = height, HasRelay = false }, async game =>
        {
            await game.SkipTo(2);
            // The enemy that is summoned later has to be the only threat, or killing it wouldn't
            // bring the lesson.
            EnemySpawnersController.Instance.DisableAllSpawners();
            game.CannotBeHurt();
            await game.TeleportToOpenGround();
            await game.Until(() => !NPCTalkController.IsAnyNPCTalking, timeout: 60);

            // The ending is told on the way, after the news. The lesson waits for a stop, but the guide has it.
            var place = game.Position;
            // Makes sure that the player is really moving before the quest ends.
            await Run(game, () => Vector3.Distance(place, game.Position) > 0.1f, seconds: 0.5f);
            Story.CompleteQuest(HavenChapter.Haven.Quest);
            // The lesson already counts as seen, although its window hasn't opened.
            Assert.Single(game.Character.GetSeenTutorials());
            await Run(game, () => GUIPanelsController.Instance.questCompletionPanel.Object.IsActive, seconds: 12);
            game.Screenshot($"ending-{game.Setup.Build}");
            await game.Frames(2);

            var enemy = EnemySteps.Summon(EnemyTemplates.Basic, game.Position + Vector3.Forward * 9).Require<EnemyStats>();
            await Run(game, () => CloseQuarters.IsThreatened, seconds: 2);
            Stop(game);
            await game.Seconds(2);
            // Standing still is not enough while the enemy is near.
            Assert.Null(Lesson);
            // Far more damage than needed, so that the threat ends at once and the lesson may
            // open.
            enemy.GiveDamage(new DamageInfo { damage = 9999, from = game.Player.Transform });
            await game.Until(() => Lesson is not null, timeout: 5);
            await game.Frames(2);
            Assert.True(PlayerCustomPropertiesController.GetLocalProperties().IsInMenu, "Enemies go on noticing who reads.");

            // Keys that go down too late neither answer nor count, until the page is gone. In a headset one may read on the way.
            place = game.Position;
            Go(game);
            await game.Seconds(1);
            game.Screenshot($"reading-{game.Setup.Build}");
            if (game.Setup.Build != BuildKind.Vr)
                Assert.InRange(Vector3.Distance(place, game.Position), 0, 0.1f);
            place = game.Position;
            // Looked up anew for each click: the next button leads through the pages, and the
            // confirm button closes the last.
            while (Lesson is { } window)
                await game.Click(window.nextButton.IsLive ? window.nextButton : window.confirmButton);
            // The input has been held since before the pages were turned, and now it has to move
            // the player within a second.
            await Run(game, () => Vector3.Distance(place, game.Position) > 1, seconds: 1);
            Stop(game);
            await game.Seconds(0.5f);
            // Measured only after half a second, so that slowing down isn't taken for running on.
            place = game.Position;
            await game.Seconds(0.5f);
            Assert.InRange(Vector3.Distance(place, game.Position), 0, 0.1f);
        });

    private static async Task Run(PlayedGame game, Func<bool> check, float seconds)
    {
        for (var end = Time.Now + seconds; Time.Now < end && !check();)
        {
            Go(game);
            await game.Frames();
            Assert.Null(Lesson);
        }

        // Reached by success and by timeout alike, so this is where a condition that was never met
        // fails.
        Assert.True(check());
    }

    private static void Go(PlayedGame game)
    {
        if (game.IsTouch)
            game.Push(Vector2.UnitX);
        else
            Inputs.Keyboard.Press(Key.W);
    }

    private static void Stop(PlayedGame game)
    {
        if (game.IsTouch)
            game.Push(default);
        else
            Inputs.Keyboard.Release(Key.W);
    }
}
