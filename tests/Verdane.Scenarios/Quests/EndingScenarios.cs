using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

public class EndingScenarios
{
    private static CutsceneWindowController? Film => Stage.Find<CutsceneWindowController>();

    [Fact]
    public Task TheLightIsLitByNightAndTheStoryClosesAtDawn() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        var finale = NorthChapter.GullPoint;
        await game.ReachMenu();
        game.Character.CompletedQuests.AddRange(Enumerable.Range(1, finale.Quest.Id - 1));
        game.Character.Level = finale.Level;
        await game.PlaySolo();
        game.CannotBeHurt();
        var clock = GameManager.Instance.WorldCycle;
        clock.CurrentTime = 9;
        clock.ChooseNextCycle(WeatherType.Fog);

        await game.Address(Islanders.Riley);
        await game.Finish(Islanders.Riley.TalkStep);
        await game.Until(() => clock.IsNight, timeout: 12);
        Assert.Equal(WeatherType.Normal, clock.CurrentWeatherType);
        var saves = UserSaveManager.CurrentUserSave.SaveIteration;
        Complete(finale["Headland"]);
        await game.Seconds(1);
        Assert.True(UserSaveManager.CurrentUserSave.SaveIteration > saves);
        await game.HearOut();
        Complete(finale["Lamp"]);
        await game.HearOut();

        // However long ago the headland was cleared, only those who count come to the stand.
        var area = Stage.FindAll<RandomEnemySpawner>().MinBy(area =>
            Vector3.Distance(area.centerSpawnPoint, Places.Lighthouse.Anchor(AnchorKind.Enemies).Position))!;
        area.wishes.LeaveInPeace(0);
        await game.Seconds(2);
        await game.TeleportTo(Places.Lighthouse.Anchor(AnchorKind.Lever).Position);
        await game.Seconds(8);
        game.Screenshot("lamp");
        Assert.True(Stage.Find<LighthouseLamp>()!.lens.IsActive);
        Assert.True(area.IsActivated && area.SpawnedZombieCount == 0);

        // Whoever goes while somebody still speaks about the stand sees its film on coming back.
        Complete(finale["Stand"]);
        await game.Until(() => NPCTalkController.IsAnyNPCTalking);
        await ComeBack(game);
        await Watch(game, "answer");

        // Seen is seen, though the story stands where it did.
        await ComeBack(game);
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Seconds(1);
        Assert.Null(Film);
        clock = GameManager.Instance.WorldCycle;
        await game.Address(Islanders.Stranger);
        await game.Finish(Islanders.Stranger.TalkStep);
        await game.Until(() => !clock.IsNight, timeout: 12);
        await game.Address(Islanders.Riley);
        await Watch(game, "morning");
        Assert.True(finale.Quest.IsCompleted);
        await game.UntilSaid("Guide_Afterwards", timeout: 60);
        await game.CheckScreen("after-the-story");

        await game.Click("Guide_Done");

        // The new level and the quest are announced first.
        await game.UntilShown(finale.Quest.Description, timeout: 20);
        await game.Press(Key.L);
        await game.UntilSaid("Chapter_Mainland");
        await game.CheckScreen("after-the-story-log");
        await game.Press(Key.L);

        // Whoever is cut off in the middle of the last film sees it again.
        finale.Quest.CompleteQuest(collectRewards: false);
        await HearUntilFilm(game);
        await ComeBack(game);
        await HearUntilFilm(game);
    });

    private static async Task ComeBack(PlayedGame game)
    {
        LobbyManager.Instance.LeaveSession();
        await game.ReachMenu();
        await game.Click("Lobby_PlaySolo");
        await game.Until(() => game.IsOnIsland, timeout: 240);
        game.CannotBeHurt();
    }

    private static void Complete(StoryQuestStep step) => Story.UpdateStepProgress(step, step.ProgressToComplete);

    private static async Task HearUntilFilm(PlayedGame game)
    {
        for (var end = Time.Now + 60; Film is null && Time.Now < end;)
            await game.Press(Key.O);
        Assert.NotNull(Film);
    }

    /// <summary>Nothing covers a film, and what the HUD has to tell waits for its end.</summary>
    private static async Task Watch(PlayedGame game, string name)
    {
        // Such as that of an arrival, which runs out during the film.
        var health = game.Player.Health;
        if (Film is null)
            health.GiveImmortality(6);
        await HearUntilFilm(game);

        // A shot that was on its way, which ends the protection of an arrival.
        ((WeaponBehavior)game.Player.Inventory.DominantHandItem!).Strike(Stage.Find<TargetDummyHealth>()!, new DamageInfo());
        for (var moment = 0; Film is not null; moment++)
        {
            game.Screenshot($"{name}-{moment:00}");
            Assert.True(HUDManager.IsCovered);
            Assert.True(health.IsImmortal);
            await game.Seconds(4);
        }

        Assert.True(HUDManager.Instance.Object.IsActive);
    }
}
