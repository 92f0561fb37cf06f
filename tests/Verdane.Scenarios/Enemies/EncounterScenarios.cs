/*
 * Plays fights against one or two summoned enemies at a time and checks how they behave, from the
 * first blow to their removal. Each scenario starts a solo game or joins a shared room, then calls
 * EnterArena, which switches off the spawner areas and gives the player a million health, so that
 * neither stray enemies nor death disturb it. Enemies then come from Summon, or already stand in
 * the scene, and damage is dealt by Strike or through the keyboard. What follows is awaited with
 * time limits in game seconds, so a behaviour that never comes fails by timeout.
 */
using Verdane.Game.TopDown;
using static Verdane.Scenarios.EnemySteps;

namespace Verdane.Scenarios;

/// <summary>What single enemies do.</summary>
public class EncounterScenarios
{
    /// <summary>
    /// Runs through the aggressive templates one after another in the same game, so each round has
    /// to clear up its enemy and its event handler before the next.
    /// </summary>
    [Fact]
    public Task EveryFighterComesStrikesAndDies() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        foreach (var template in EnemyTemplates.All.Where(template => template.Get<EnemyStats>().isAggressive))
        {
            var hits = 0;
            var enemy = Summon(template, game.Position + new Vector3(3.5f, 0, 1));
            // Counts only blows from this round's enemy, told by its transform. It is a named
            // function so that the same handler can be taken off again below.
            void Count(DamageInfo hit) => hits += hit.from == enemy.Transform ? 1 : 0;
            game.Player.Health.OnReceiveDamage += Count;

            await game.Until(() => enemy.enemyAttack.IsAttacking && enemy.IsIn<AttackState>(), 20, $"{template.Name} attacks");
            await game.Seconds(0.4f);
            game.Screenshot($"attack-{template.Name}");
            await game.Until(() => hits >= 3, 25, $"{template.Name} keeps hitting");
            game.Player.Health.OnReceiveDamage -= Count;

            // A share of 1 deals the victim's whole MaxHp in one hit.
            game.Strike(enemy.EnemyStats, 1);
            await game.Seconds(0.7f);
            game.Screenshot($"death-{template.Name}");
            await game.Seconds(5.5f);
            // The body has to stay for at least 0.7 + 5.5 = 6.2 seconds after the blow, and be
            // gone within 2 more.
            Assert.True(enemy.IsSpawned);
            await game.Until(() => !enemy.IsSpawned, 2, $"{template.Name} is removed");
        }

        Assert.Equal(0, game.Player.AggroTarget.AggroedEnemyCount);
    });

    /// <summary>
    /// Follows one zombie through its whole life: alarm, rage, the way home and its reuse. Later
    /// steps depend on the state that earlier ones leave.
    /// </summary>
    [Fact]
    public Task AZombieCallsRagesAndGoesHome() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        // Neither attacks on sight, so only the strikes below can rouse them.
        var shot = Summon(EnemyTemplates.Basic, Arena + new Vector3(9, 0, 0), isAlert: false);
        var neighbour = Summon(EnemyTemplates.Basic, Arena + new Vector3(10, 0, 0), isAlert: false);
        await game.Frames(5);
        // An arrow rouses only its victim, while the bullet that Strike deals by default also
        // rouses the neighbour a metre away. No frame passes before the checks, so the alarm has
        // to spread within the strike itself.
        game.Strike(shot.EnemyStats, 0.05f, DamageType.Arrow);
        Assert.True(shot.IsAggroed && !neighbour.IsAggroed);
        game.Strike(shot.EnemyStats, 0.05f);
        Assert.True(neighbour.IsAggroed);
        neighbour.DestroyYourself();

        await game.Until(shot.IsIn<ChaseState>);
        // With the two strikes of 0.05 before it, this brings the damage to about three quarters
        // of MaxHp, enough to enrage but not to kill.
        game.Strike(shot.EnemyStats, 0.65f);
        await game.Until(shot.IsIn<ChaseEnragedState>);

        // The farthest of up to 60 clear spots around the arena, to draw the zombie beyond the
        // distance it will follow.
        var lure = Island.ClearSpots(Arena, 65, count: 60).MaxBy(spot => Vector3.Distance(spot, Arena));
        await game.TeleportTo(lure);
        await game.Until(() => shot.IsReturningToSpawnPoint, 60);
        // A blow that would otherwise kill must leave it at full health while it walks home.
        game.Strike(shot.EnemyStats, 1);
        await game.Until(() => shot.EnemyStats.Hp == shot.EnemyStats.MaxHp, 1.5f);

        // Removed on its way home, it must not pass its immortality on to its next life.
        shot.DestroyYourself();
        // Both are summoned on the very same spot, to see them move apart. One of them has to be
        // the removed zombie again, or the last check here would look at an object no longer in
        // use.
        List<Enemy> next = [Summon(EnemyTemplates.Basic, lure, isAlert: false), Summon(EnemyTemplates.Basic, lure, isAlert: false)];
        await game.Seconds(1);
        Assert.True(Vector3.Distance(next[0].Transform.Position, next[1].Transform.Position) > 0.6f, "One rose inside the other.");
        Assert.Contains(shot, next);
        Assert.False(shot.EnemyStats.IsImmortal || shot.IsAggroed || shot.IsReturningToSpawnPoint);

        var host = Islanders.Max.Post.Position;
        await game.TeleportTo(host + Vector3.Back);
        // This one does attack on sight. It stands about 12 m from the player at first, and about
        // 6 m after the player moves out to 7 m from the host.
        var prowler = Summon(EnemyTemplates.Basic, host + Vector3.Back * 13);
        await game.Seconds(3);
        Assert.False(prowler.IsAggroed, "It would come as far as the host's surroundings, and turn back.");
        await game.TeleportTo(host + Vector3.Back * 7);
        await game.Until(() => prowler.IsAggroed);

        // Struck inside the camp, one fights back, but does not follow into the middle.
        var gate = Places.Camp.Center + Vector3.Back * 17;
        // The gate is 17 m from the camp's centre and the intruder stands a metre further out, so
        // following the player to the centre would lead it deep into the camp.
        await game.TeleportTo(gate);
        var intruder = Summon(EnemyTemplates.Basic, gate + Vector3.Back, isAlert: false);
        await game.Seconds(1);
        game.Strike(intruder.EnemyStats, 0.05f);
        await game.Until(intruder.IsIn<AttackState>);
        await game.TeleportTo(Places.Camp.Center);
        await game.Until(() => !intruder.IsAggroed);
    });

    [Fact]
    public Task ThePrisonersBlowSlowsForAWhile() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        var pace = game.Player.Speed;
        var prisoner = EnemySteps.Summon(EnemyTemplates.Prisoner, game.Position + Vector3.Right * 4);
        await game.Until(() => pace.SpeedPercentage < 0.75f, timeout: 30);
        // Without the prisoner no new blow can renew the slowing, so the pace has to recover by
        // itself within 3 seconds.
        prisoner.DestroyYourself();
        await game.Until(() => pace.SpeedPercentage > 0.99f, timeout: 3);
    });

    [Fact]
    public Task SpittersKeepAwayAndDeerFleeAndNobodyTurnsRoundToShootThem() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        // Both start about 4 m away on opposite sides, nearer than the 5 m and 12 m awaited below,
        // so they have to move away by themselves.
        var spitter = Summon(EnemyTemplates.Spitter, Arena + new Vector3(4, 0, 0));
        var deer = Summon(EnemyTemplates.Deer, Arena + new Vector3(-4, 0, 0));
        await game.Until(() => game.DistanceTo(deer) > 12);
        await game.Until(() => game.DistanceTo(spitter) > 5);
        await game.Until(() => Stage.Find<ExplodingProjectileController>() is { collider.Enabled: true });
        await game.Seconds(0.4f);
        game.Screenshot("acid");
        await game.Frames();

        // The spitter must go first, or it could be picked as a target in place of the deer.
        spitter.DestroyYourself();
        deer = Summon(EnemyTemplates.Deer, game.Position + new Vector3(0, 0, 6));
        var aim = game.Player.GetInChildren<PlayerAutoTargettingController>()!;
        // The new deer stands 6 m ahead along Z. At a yaw of 180 degrees it is behind the player
        // and must not be picked, at the identity rotation it must.
        game.Player.RotateTo(Quaternion.FromYaw(180));
        Assert.Null(aim.GetClosestEnemy(isRange: true));
        game.Player.RotateTo(Quaternion.Identity);
        Assert.Equal(deer.Transform, aim.GetClosestEnemy(isRange: true));
    });

    [Fact]
    public Task ShieldsStopWhatComesFromTheFront() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        await game.DrawPistol();
        var guard = Summon(EnemyTemplates.Armored, game.Position + new Vector3(8, 0, 0));
        // Sets the three lowest bits, so that the armour worn does not depend on chance.
        guard.Require<RandomizableArmorController>().ActivePartIndices = 0b111;
        List<DamageInfo> hits = [];
        guard.EnemyStats.OnReceiveDamage += hits.Add;
        await game.Until(guard.IsIn<ChaseState>);
        await game.Seconds(1);
        // The guard was summoned along X, which is a yaw of 90 degrees.
        game.Player.RotateTo(Quaternion.FromYaw(90));
        await game.Hold(Key.K, until: () => hits.Count >= 3);
        Assert.All(hits, hit => Assert.True(hit is { impactType: HitSurfaceType.Metal, damage: < 15 }));
    });

    [Fact]
    public Task AZombieComesInByTheDoor() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        // Picks the chest that has a door closest to it, so that the player ends up just behind a
        // door.
        var chest = Places.Town.Anchors(AnchorKind.Chest).MinBy(chest => NearestDoor(chest.Position).Distance)!;
        await game.TeleportTo(chest.Pose * new Vector3(0, 0, 1.2f));
        var door = NearestDoor(game.Position).Door;
        Assert.True(door.IsClosed);
        // Placed on the line from the player through the door, 13 m out, so that the way in leads
        // through it. Flat keeps a difference in height from tilting that line.
        var zombie = Summon(EnemyTemplates.Basic, game.Position + (door.Transform.Position - game.Position).Flat.Normalized * 13);
        await game.Until(zombie.IsIn<AttackState>, 60);
        Assert.False(door.IsClosed);

        // Gives the closest interactable door and its distance. Item2 is that distance. Without
        // such a door MinBy throws, as a tuple cannot be null.
        static (TopDownDoorController Door, float Distance) NearestDoor(Vector3 point) => Stage.FindAll<TopDownDoorController>()
            .Where(door => door.IsInteractable)
            .Select(door => (door, Vector3.Distance(door.Transform.Position, point)))
            .MinBy(pair => pair.Item2);
    });

    [Fact]
    public Task ThePracticeZombieStrikesPaysAndVanishes() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        var zombie = Stage.Find<TutorialEnemyStats>()!;
        var wasHit = false;
        // Listens before the player goes near, so that the first blow is not missed. The practice
        // zombie's hits are told by their Unknown damage type.
        game.Player.Health.OnReceiveDamage += hit => wasHit |= hit.damageType == DamageType.Unknown;
        await game.TeleportBeside(zombie.Transform.Position);
        await game.Until(() => wasHit);
        game.Screenshot("practice");

        await game.TakeInHand(GameItems.Knife);
        game.Player.RotateTo(Quaternion.FromYaw((game.Position - zombie.Transform.Position).Yaw));
        // Noted before the fight, as the rewards are checked as differences.
        var (gold, experience, kills) = (game.Character.CurrencyBasic, game.Character.Experience, game.Character.Stats.ZombieKilled);
        await game.Hold(Key.K, until: () => !zombie.IsAlive, timeout: 8);
        Assert.True(game.Character.CurrencyBasic > gold && game.Character.Experience > experience);
        Assert.Equal(kills + 1, game.Character.Stats.ZombieKilled);
        await game.Until(() => !zombie.Exists(), 4);
    });

    [Fact]
    public Task TwoPlayersShareAKill() => Scenario.Run(ShareAKill, ShareAKill);

    /// <summary>
    /// Both players run this same script and differ only by Peer: 0 summons the zombie and strikes
    /// first, 1 tries the forged kill and deals the last blow.
    /// </summary>
    private static async Task ShareAKill(PlayedGame game)
    {
        await game.MeetInRoom();
        await game.EnterArena();
        await game.Meet("ready");
        if (game.Peer == 0)
            Summon(EnemyTemplates.Basic, Arena + new Vector3(9, 0, 0));

        await game.Until(() => ZombieManager.Instance.Enemies.Exists(enemy => game.DistanceTo(enemy) < 12));
        var zombie = ZombieManager.Instance.Enemies.MinBy(game.DistanceTo)!;
        await game.Until(() => game.DistanceTo(zombie) < 3);
        await game.Meet("near");
        var experience = game.Character.Experience;
        if (game.Peer == 1)
        {
            // A kill in the other player's name must be refused, or the first half below would never be dealt.
            var other = NetworkPool.Instance.PlayerControllers.First(player => !player.IsMine);
            zombie.RPC_GetHit(new DamageInfoRpc(new DamageInfo { damage = 9999, from = other.Transform }), 0);
        }

        // Player 1 waits for player 0's damage to arrive, which fixes the order of the blows. Each
        // half is rounded up, so two are enough: of 101 health each takes 51.
        await game.Until(() => game.Peer == 0 || zombie.Hp < zombie.MaxHp);
        game.Strike(zombie, 0.5f);
        await game.Until(() => !zombie.IsAlive);

        // Each player must earn something, but no more than 60% of the full reward, so neither is
        // paid for the whole kill.
        Assert.InRange(game.Character.Experience - experience, 1, EnemyBalance.Basic.KillRewards.GetExpReward(1, true) * 0.6f);
        // Only the last blow counts as a kill, so player 0 stays at 0 and player 1 reaches 1, the
        // same number as the peer.
        await game.Until(() => game.Character.Stats.ZombieKilled == game.Peer, timeout: 5);
        Assert.True(Vector3.Distance(zombie.Transform.Position, zombie.Require<EnemyPositionSynchronization>().NetworkPosition) < 2);
        await game.Meet("done");
    }
}
