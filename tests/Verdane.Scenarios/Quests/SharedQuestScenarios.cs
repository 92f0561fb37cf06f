/*
 * Checks how players in one room share a story: who is credited with a kill, whose step decides
 * over a stand and the time of day, and what happens when the connection or the host goes. Each
 * scenario gives every player a script of their own, and the scripts wait for each other with Tell
 * and Hear, so a topic that is moved or dropped leaves the other side waiting. Skip and Begin
 * write progress straight into the character to reach the step in question.
 */
using static Verdane.Scenarios.StorySteps;

namespace Verdane.Scenarios;

public class SharedQuestScenarios
{
    private static StoryQuestStep Field => SouthChapter.Harvest["Field"];
    private static StoryQuestStep Yard => NorthChapter.Northlight["Yard"];
    private static StoryQuestStep Hold => NorthChapter.Northlight["Hold"];
    private static StoryQuestStep Headland => NorthChapter.GullPoint["Headland"];
    private static WorldCycle Clock => GameManager.Instance.WorldCycle;

    [Fact]
    public Task AQuestEnemyCountsOnlyForThoseWhoFoughtIt() => Scenario.Run(
        async game =>
        {
            await ReachTheField(game);
            await game.Until(() => Farmhands().Any(), timeout: 120);
            // The second player enters only after this, so that the farmhands are there before
            // them.
            game.Tell("watching");
            await game.Hear("killed");
            // Leaves time for a kill that is wrongly shared to arrive before the progress is read.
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
            // Stays in the room until the other has looked at their progress.
            await game.Hear("checked");
        });

    /// <summary>The host idles in the camp, at first on a later step of the same quest and then of the next one, and leaves during a hunt.</summary>
    [Fact]
    public Task AGuestsHuntsStandsAndHoursAreAsGoodAsTheHosts() => Scenario.Run(IdleInTheCamp, FollowTheStory);

    [Fact]
    public Task ALineCutOffByALostConnectionEndsNoStep() => Scenario.Run(new GameSetup { RealTime = true }, async game =>
    {
        await game.ReachMenu();
        Begin(game, HavenChapter.LastStop.Quest);
        await game.MeetInRoom(players: 1);
        await game.Address(Islanders.Riley);
        await game.Until(() => NPCTalkController.IsAnyNPCTalking);
        // The errors have to be announced before the relay stops, as stopping it is what causes
        // them.
        game.ExpectError("Disconnected from server");
        game.ExpectError("The runner shut down");
        game.StopRelay();
        await game.Until(() => Stage.Find<LobbyMenuController>() is not null, timeout: 60);
    });

    private static async Task IdleInTheCamp(PlayedGame game)
    {
        await ReachNorthlight(game);

        // Whoever has finished a hunt wants peace there, and so does whoever is on a stand.
        Story.UpdateStepProgress(Yard, Yard.ProgressToComplete);
        await Skip(game, NorthChapter.Northlight, steps: 5);
        // The host now stands on the hold while the guest is still in the yard, which is the
        // difference that this scenario is about.
        Assert.True(Story.IsQuestStepInProgress(Hold));
        game.Tell("ahead");
        await game.Hear("stood");
        await Skip(game, NorthChapter.Northlight, steps: 6);
        await Skip(game, NorthChapter.GullPoint, steps: 5);
        await game.Until(() => Clock.CurrentTime is > 5.4f and < 6.9f, timeout: 20);
        game.Tell("morning");
        await game.Hear("seen by day");

        // Somebody whose game crashes in the middle of a stand looks just like the guest, who has gone.
        Assert.All(Stage.FindAll<StandGround>().Single(ground => ground.questSteps.Contains(Hold)).areas, area => Assert.True(area.wishes.IsLeftInPeace));

        // Whoever doesn't get on has to give the others their hours back.
        Stage.Find<StoryHours>()!.friendsPatience = 2;
        // Late in the range of hours that the guest has just checked. From here the guest waits
        // for night.
        Clock.CurrentTime = 6.75f;
        // The host's part ends here, so the guest has to finish the hunt without them.
        await game.Hear("hunting");
    }

    private static async Task FollowTheStory(PlayedGame game)
    {
        await ReachNorthlight(game);
        await game.Hear("ahead");
        await new CampaignWalk(game).PlayUntil(() => !Story.IsQuestStepInProgress(Yard));

        // Those who were after the hunter would still be about.
        await game.TeleportTo(Places.Camp.Center);
        await Skip(game, NorthChapter.Northlight, steps: 5);
        // Goes through a copy, so that an enemy who falls and leaves the list can't disturb the
        // loop.
        ZombieManager.Instance.Enemies.ToList().ForEach(enemy => game.Strike(enemy, 10));
        await game.Seconds(2);
        await game.TeleportTo(Places.PowerStation.Anchor(AnchorKind.BossArena).Position);
        await game.Seconds(10);
        var attackers = ZombieManager.Instance.Enemies.FindAll(enemy => enemy.IsAlive && game.DistanceTo(enemy) < 30);
        // Needed because the check of all attackers would also pass with none.
        Assert.NotEmpty(attackers);
        Assert.All(attackers, enemy => Assert.Equal(Hold, enemy.Require<QuestKillTarget>().questStep));
        game.Tell("stood");

        await Skip(game, NorthChapter.Northlight, steps: 6);
        await Skip(game, NorthChapter.GullPoint, steps: 1);
        await game.Hear("morning");
        await game.TeleportTo(Places.Lighthouse.Arrival.Position);
        // Eight looks, a second apart, show that the hour stays in the morning and isn't just
        // passing through it.
        for (var second = 0; second < 8; second++)
        {
            await game.Seconds(1);
            Assert.InRange(Clock.CurrentTime, 5.4f, 6.9f);
        }

        game.Tell("seen by day");
        await game.Until(() => Clock.IsNight, timeout: 40);

        // Added before the walk starts, since the walk doesn't return until the step is over. The
        // host hears of it in a frame in which the progress is exactly 3, in the middle of the
        // hunt.
        game.FrameEnded += _ =>
        {
            if (Story.IsQuestStepInProgress(Headland) && Story.GetActiveStepProgress(Headland) == 3)
                game.Tell("hunting");
        };
        await new CampaignWalk(game).PlayUntil(() => !Story.IsQuestStepInProgress(Headland));
        // The guest's night has to be there even though the host may be gone.
        await game.Until(() => Clock.IsNight, timeout: 20);
    }

    private static async Task ReachNorthlight(PlayedGame game)
    {
        await game.ReachMenu();
        Begin(game, NorthChapter.Northlight.Quest);
        game.Character.CompletedQuests.Add(NorthChapter.Blackrock.Quest.Id);
        // The level of the later quest, because the scenario goes on into it.
        game.Character.Level = NorthChapter.GullPoint.Level;
        await game.MeetInRoom();
    }

    /// <summary>
    /// Completes the first steps of a quest by index, once it is the active one. The number counts
    /// from the start of the quest and not from the current step: 6 after an earlier 5 writes those
    /// five again and adds the sixth. The story only takes notice with RefreshSteps, and what is
    /// said about it is heard out before the caller goes on.
    /// </summary>
    private static async Task Skip(PlayedGame game, QuestScript script, int steps)
    {
        await game.Until(() => Story.ActiveQuest == script.Quest);
        for (var index = 0; index < steps; index++)
            game.Character.SetStepProgress(script.Quest.Id, index, script.Quest.QuestSteps[index].Step.ProgressToComplete);

        Story.RefreshSteps(script.Quest.Id);
        await game.HearOut();
    }

    private static IEnumerable<QuestKillTarget> Farmhands() => Stage.FindAll<QuestKillTarget>().Where(target => target.questStep == Field);

    private static void Begin(PlayedGame game, StoryQuest quest)
    {
        // All quests before this one count as completed: for quest 5 these are 1 to 4.
        game.Character.CompletedQuests.AddRange(Enumerable.Range(1, quest.Id - 1));
        game.Character.AddQuest(quest);
    }

    private static async Task ReachTheField(PlayedGame game)
    {
        await game.ReachMenu();
        var quest = SouthChapter.Harvest.Quest;
        Begin(game, quest);
        game.Character.SetStepProgress(quest.Id, 0, 1);
        // The first player waits for nobody else and the second for two in the room. If the first
        // waited as well, the second, who holds back until the first is watching, would never
        // come.
        await game.MeetInRoom(players: game.Peer + 1);
        game.CannotBeHurt();
        // Puts the players two units apart, so that they don't arrive on the same spot.
        await game.TeleportTo(Places.Farm.Anchor(AnchorKind.Gathering).Position + Vector3.Right * game.Peer * 2);
    }
}
