using static Verdane.Scenarios.EnemySteps;

namespace Verdane.Scenarios;

/// <summary>
/// Ann runs the island, and isn't far in the story. Cat is after its last boss, and then burns a nest as Ann's game crashes and Ben's takes
/// over. Ann leaves raiders behind who were after her, and a horde that she had called up.
/// </summary>
public class PassingHostScenarios
{
    private const float Bearing = 120;

    private static StoryQuestStep Daniel => NorthChapter.Blackrock["Daniel"];

    private static RandomEnemySpawner Camp => Stage.FindAll<RandomEnemySpawnerWithPOI>().MaxBy(area => area.MaxZombieCount)!;

    private static EnemyNestController Nest =>
        Stage.FindAll<EnemyNestController>().MinBy(nest => Vector3.Distance(nest.Transform.Position, Places.Prison.Center))!;

    private static List<Enemy> Brood => EnemiesOf(Nest.enemySpawner);

    /// <summary>Those who belong to no spawner.</summary>
    private static List<Enemy> Horde => EnemiesOf(null!);

    [Fact]
    public Task WhatFriendsAreInTheMiddleOfOutlivesTheHost() => Scenario.Run(Host, TakeOver, PlayOn);

    private static async Task Host(PlayedGame ann)
    {
        await ann.MeetInRoom(players: 1);
        ann.CannotBeHurt();
        var sleeper = Summon(EnemyTemplates.Crawler, ann.Position + Vector3.Forward * 30, isAlert: false);
        sleeper.Require<StateMachine>().Enabled = false;
        sleeper.Transform.Rotation = Quaternion.FromYaw(Bearing);
        await ann.Hear("Daniel has come");
        sleeper.DestroyYourself();

        await ann.TeleportTo(Camp.Transform.Position + Vector3.Back * 26);
        await ann.Until(() => EnemiesOf(Camp).Count == Camp.MaxZombieCount);
        await ann.TeleportTo(Camp.Transform.Position + Vector3.Back * 4);
        var area = Stage.FindAll<RandomEnemySpawner>().First(area => area.spawnPointsOnRing.Count > 0 && area != Camp);
        area.SpawnEnemiesAtRingWithEnrage(3, ann.Player.Transform, null, customEnemyLevel: 5);
        ann.Tell("Ann is busy");
        await ann.Hear("the nest burns");
        ann.Crash();
    }

    private static async Task TakeOver(PlayedGame ben)
    {
        await ben.MeetInRoom();
        ben.Tell("Ben is next");
        ben.CannotBeHurt();
        await ben.Hear("the nest burns");
        await ben.Until(() => EnemiesOf(Camp).Count > 0 && Horde.Count == 3);
        await ben.Until(() => GameManager.Instance.MasterTimeoutController.HasAuthority, timeout: 60);
        await ben.Seconds(2);
        Assert.True(Nest.IsFriendsFire);
        ben.Tell("Ben runs the island");
        await ben.Until(() => EnemiesOf(Camp).Count + Horde.Count == 0, timeout: 60);
        await ben.Hear("done");
    }

    private static async Task PlayOn(PlayedGame cat)
    {
        await cat.ReachMenu();
        var quest = NorthChapter.Blackrock.Quest;
        cat.Character.CompletedQuests.AddRange(Enumerable.Range(1, quest.Id - 1));
        cat.Character.AddQuest(quest);
        for (var index = 0; index < quest.IndexOf(Daniel); index++)
            cat.Character.SetStepProgress(quest.Id, index, quest.QuestSteps[index].Step.ProgressToComplete);
        await cat.Hear("Ben is next");
        await cat.MeetInRoom(players: 3);
        Assert.InRange(Assert.Single(Horde).Transform.Forward.Yaw, Bearing - 5, Bearing + 5);
        cat.CannotBeHurt();
        await cat.HearOut();
        await MeetDaniel(cat);
        cat.Tell("Daniel has come");

        await cat.Hear("Ann is busy");
        await cat.TeleportBeside(Nest.Transform.Position, 5);
        await cat.Until(() => Nest.IsPlayerAround());
        Nest.maxHP = Nest.Hp = 1000;
        Nest.ActivateEnemyNest();
        await cat.Until(() => Brood.Count > 0);
        cat.Tell("the nest burns");
        await cat.Hear("Ben runs the island");
        Brood.ForEach(enemy => cat.Strike(enemy.EnemyStats, 3));
        await cat.Until(() => Brood.Count > 0, timeout: 15);
        cat.Screenshot("brood");
        await cat.Frames();

        // He goes home once nobody is there.
        await cat.TeleportTo(Places.Camp.Arrival.Position);
        await cat.Until(() => !ZombieManager.Instance.Enemies.Exists(IsDaniel), timeout: 60);
        await MeetDaniel(cat);
        cat.Tell("done");
    }

    private static bool IsDaniel(EnemyStats enemy) => enemy.IsAlive && enemy.Get<QuestKillTarget>()?.questStep == Daniel;

    private static async Task MeetDaniel(PlayedGame cat)
    {
        await cat.TeleportTo(Places.Prison.Anchor(AnchorKind.BossArena).Position);
        await cat.Until(() => ZombieManager.Instance.Enemies.Exists(enemy => IsDaniel(enemy) && cat.DistanceTo(enemy) < 3));
        cat.Screenshot("daniel");
    }
}
