using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

public class SharedQuestScenarios
{
    private static StoryQuestStep Field => SouthChapter.Harvest["Field"];

    [Fact]
    public Task AQuestEnemyCountsOnlyForThoseWhoFoughtItAndTwoMeetMoreAtOnce() => Scenario.Run(
        async game =>
        {
            await ReachTheField(game);
            await game.Until(() => Farmhands().Any(), timeout: 120);
            game.Tell("watching");
            await game.Hear("killed");
            await game.Seconds(1);
            Assert.Equal(0, Story.GetActiveStepProgress(Field));

            var wave = Stage.FindAll<KillQuestSpawner>().Single(waves => waves.questStep == Field).zombieSpawns.Sum(part => part.SpawnCount);
            Farmhands().ToList().ForEach(farmhand => game.Strike(farmhand.Require<EnemyStats>(), 10));
            await game.Until(() => Farmhands().Count(farmhand => farmhand.Require<EnemyStats>().IsAlive) >= 2 * wave);
            game.Tell("checked");
        },
        async game =>
        {
            await game.Hear("watching");
            await ReachTheField(game);
            await game.Until(() => Farmhands().Any(), timeout: 5, "those who were there first are known");
            await game.DrawPistol(rounds: 400);
            await game.Hold(Key.K, until: () => Story.GetActiveStepProgress(Field) > 0, timeout: 180);
            game.Tell("killed");
            await game.Hear("checked");
        });

    [Fact]
    public Task ALineCutOffByALostConnectionEndsNoStep() => Scenario.Run(new GameSetup { RealTime = true }, async game =>
    {
        await game.ReachMenu();
        Begin(game, HavenChapter.LastStop.Quest);
        await game.MeetInRoom(players: 1);
        await game.Address(Islanders.Riley);
        await game.Until(() => NPCTalkController.IsAnyNPCTalking);
        game.ExpectError("Disconnected from server");
        game.ExpectError("The runner shut down");
        game.StopRelay();
        await game.Until(() => Stage.Find<LobbyMenuController>() is not null, timeout: 60);
    });

    private static IEnumerable<QuestKillTarget> Farmhands() => Stage.FindAll<QuestKillTarget>().Where(target => target.questStep == Field);

    private static void Begin(PlayedGame game, StoryQuest quest)
    {
        game.Character.CompletedQuests.AddRange(Enumerable.Range(1, quest.Id - 1));
        game.Character.AddQuest(quest);
    }

    private static async Task ReachTheField(PlayedGame game)
    {
        await game.ReachMenu();
        var quest = SouthChapter.Harvest.Quest;
        Begin(game, quest);
        game.Character.SetStepProgress(quest.Id, 0, 1);
        await game.MeetInRoom(players: game.Peer + 1);
        game.CannotBeHurt();
        await game.TeleportTo(Places.Farm.Anchor(AnchorKind.Gathering).Position + Vector3.Right * game.Peer * 2);
    }
}
