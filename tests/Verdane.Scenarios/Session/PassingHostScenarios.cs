using static Verdane.Scenarios.EnemySteps;

namespace Verdane.Scenarios;

/// <summary>
/// Ann runs the island, and isn't far in the story. Cat is after its last boss, and then burns a nest as Ann's game crashes and Ben's takes
/// over. Ann leaves raiders behind who were after her, a horde that she had called up, a chest that was sinking, a drum that Ben had shot,
/// and Ben himself in flames.
/// </summary>
public class PassingHostScenarios
{
    private const float Bearing = 120;

    private static StoryQuestStep Daniel => NorthChapter.Blackrock["Daniel"];

    private static RandomEnemySpawner Camp => Stage.FindAll<RandomEnemySpawnerWithPOI>().MaxBy(area => area.MaxZombieCount)!;

    private static EnemyNestController Nest =>
        Stage.FindAll<EnemyNestController>().MinBy(nest => Vector3.Distance(nest.Transform.Position, Places.Prison.Center))!;

    private static BossRandomSpawnerBasedOnPoints Lair => Stage.Find<BossRandomSpawnerBasedOnPoints>()!;

    private static List<Enemy> Brood => EnemiesOf(Nest.enemySpawner);

    private static AirDropRandomEventController AirDrop => Stage.Find<AirDropRandomEventController>()!;

    /// <summary>Those who belong to no spawner.</summary>
    private static List<Enemy> Horde => EnemiesOf(null!);

    [Fact]
    public Task WhatFriendsAreInTheMiddleOfOutlivesTheHost() => Scenario.Run(Host, TakeOver, PlayOn);

    private static async Task Host(PlayedGame ann)
    {
        await ann.MeetInRoom(players: 1);
        Stage.Find<RandomEventsManager>()!.ActivateCurrentEvent();
        await ann.Until(() => AirDrop.NetworkedStorageItemsController is not null);
        AirDrop.Timer = NetTimer.After(AirDrop.Runner, AirDrop.eventTime - 70);
        Lair.Boss.bossSpawnProbability = 100;
        Lair.SpawnEnemyAtRandomPoint();
        ann.Strike(Assert.Single(EnemiesOf(Lair)).EnemyStats, 3);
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
        AirDrop.NetworkedStorageItemsController!.despawningController.IsDespawning = true;
        foreach (var player in NetworkPool.Instance.PlayerControllers)
            FlamesOn(player).StartEffect(BuffType.Ignite);
        await ann.Seconds(0.5f);
        ann.Tell("Ann is gone");
        ann.Crash();
    }

    private static async Task TakeOver(PlayedGame ben)
    {
        await ben.MeetInRoom();
        ben.Tell("Ben is next");
        ben.CannotBeHurt();
        var isAflame = false;
        var flames = FlamesOn(ben.Player).buffsVFXDataList.Find(shown => shown.BuffType == BuffType.Ignite)!;
        flames.OnBuffStarted.Add(() => isAflame = true);
        flames.OnBuffEnded.Add(() => isAflame = false);
        await ben.Hear("Ann is busy");
        await ben.Until(() => EnemiesOf(Camp).Count > 0 && Horde.Count == 3);
        var drum = Stage.FindAll<ExplosiveBarrelController>()[0];
        Summon(EnemyTemplates.Basic, drum.Transform.Position + Vector3.Right, isAlert: false).Require<StateMachine>().Enabled = false;
        await ben.Hear("the nest burns");
        drum.GiveDamage(new DamageInfo { damageType = DamageType.Bullet, from = ben.Player.Transform });
        await ben.Hear("Ann is gone");
        Assert.Equal(ExplosiveBarrelState.LeakingGas, drum.State);
        Assert.True(isAflame && AirDrop.IsActive);
        var chests = Stage.FindAll<NetworkObjectsSpawner>().Where(place => place.SpawnedObjects.All(chest => chest is null))
            .MaxBy(place => Vector3.Distance(place.Transform.Position, Camp.Transform.Position))!;
        await ben.TeleportBeside(chests.Transform.Position, 4);
        Assert.False(chests.HasAuthority);
        await ben.Until(() => GameManager.Instance.MasterTimeoutController.HasAuthority, timeout: 60);
        await ben.Seconds(2);
        Assert.True(Nest.IsFriendsFire);
        ben.Tell("Ben runs the island");
        await ben.Until(() => chests.SpawnedObjects.Any(chest => chest is not null));
        await ben.Until(() => !isAflame);
        await ben.Until(() => !AirDrop.IsActive);
        await ben.Until(() => ben.Character.Stats.ZombieKilled > 0);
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
        Lair.Boss.bossSpawnProbability = 100;
        Assert.False(Lair.Boss.ShouldBossSpawn());
        var parachute = AirDrop.NetworkedStorageItemsController!.Require<AirDropController>().animator;
        Assert.Equal(AirDropController.Dropped, parachute.Get(AirDropController.State));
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

    private static BuffsVFXController FlamesOn(PlayerController player) => player.GetInChildren<BuffsVFXController>()!;

    private static bool IsDaniel(EnemyStats enemy) => enemy.IsAlive && enemy.Get<QuestKillTarget>()?.questStep == Daniel;

    private static async Task MeetDaniel(PlayedGame cat)
    {
        await cat.TeleportTo(Places.Prison.Anchor(AnchorKind.BossArena).Position);
        await cat.Until(() => ZombieManager.Instance.Enemies.Exists(enemy => IsDaniel(enemy) && cat.DistanceTo(enemy) < 3));
        cat.Screenshot("daniel");
    }
}
