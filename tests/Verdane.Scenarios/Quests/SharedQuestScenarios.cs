using static Verdane.Scenarios.Quests.StorySteps;

namespace Verdane.Scenarios.Quests;

public class SharedQuestScenarios
{
    private static StoryQuestStep Field => SouthChapter.Harvest["Field"];

    [Fact]
    public Task AQuestEnemyCountsOnlyForThoseWhoFoughtIt() => Scenario.Run(
        async game =>
        {
            await ReachTheField(game);
            await game.Until(() => Farmhands().Any(), timeout: 120);
            game.Tell("watching");
            await game.Hear("killed");
            await game.Seconds(1);
            Assert.Equal(0, Story.GetActiveStepProgress(Field));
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

    private static IEnumerable<QuestKillTarget> Farmhands() => Stage.FindAll<QuestKillTarget>().Where(target => target.questStep == Field);

    private static async Task ReachTheField(PlayedGame game)
    {
        await game.ReachMenu();
        var quest = SouthChapter.Harvest.Quest;
        game.Character.CompletedQuests.AddRange(Enumerable.Range(1, quest.Id - 1));
        game.Character.AddQuest(quest);
        game.Character.SetStepProgress(quest.Id, 0, 1);
        await game.MeetInRoom(players: game.Peer + 1);
        game.CannotBeHurt();
        await game.TeleportTo(Places.Farm.Anchor(AnchorKind.Gathering).Position + Vector3.Right * game.Peer * 2);
    }
}
