namespace Verdane.Scenarios.Player;

public class CombatScenarios
{
    [Fact]
    public Task TargetsScoreTheDummyAnswersAndABarrelBlowsUp() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();
        var dummy = Stage.Find<TargetDummyHealth>()!;
        var blows = 0;
        dummy.OnReceiveDamage += _ => blows++;
        await game.TakeInHand(GameItems.Knife);
        await game.TeleportBeside(dummy.Transform.Position);
        await game.Hold(Key.K, until: () => blows > 0);
        game.Screenshot("dummy");
        await game.Frames();

        var target = Stage.Find<ShootingTargetHealth>()!;
        var hits = 0;
        target.OnTargetHit += () => hits++;
        await game.DrawPistol();
        await game.TeleportTo(target.Transform.Pose * new Vector3(0, 0, 6), facing: target.Transform.Position);
        await game.Hold(Key.K, until: () => hits > 1);
        game.Screenshot("target");
        await game.Frames();

        var barrel = Stage.Find<ExplodableObject>()!;
        AssertReflectionsEnd(game, barrel);
        await game.TeleportBeside(barrel.Transform.Position, 6);
        await game.Kill(barrel);
        await game.Seconds(0.25f);
        game.Screenshot("barrel");
        Assert.False(barrel.Require<Collider>().Enabled);
    });

    [Fact]
    public Task AFriendSeesTheNameTheLevelTheFlamesAndTheBlast() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom();
            await game.Hear("watching");
            UserGameSettings.Settings.isRightHandDominant = false;
            UserGameSettings.Save();
            game.Character.Experience += LevelFunction.GetExpForLevel(game.Character.Level);
            game.Tell("health", $"{game.Player.Health.MaxHp}");
            game.Player.buffsEffectCollector.ApplyBuff(PlayerBuffs.Ignite, new DamageInfo { damage = 20 });
            await game.Until(() => !Stage.Find<ExplodableObject>()!.IsAlive, timeout: 90);
            await game.Hear("seen");
        },
        async game =>
        {
            await game.MeetInRoom();
            var friend = NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine);
            await game.TeleportBeside(friend.Transform.Position, 3);
            await game.Until(() => friend.GetInChildren<PlayerInfoAboveHeadDisplay>()!.IsShown);
            var (hasLevelled, hasBurnt) = (false, false);
            friend.GetInChildren<LevelUpEffect>(includeInactive: true)!.ToRun.Add(() => hasLevelled = true);
            friend.Require<BuffsVFXController>().buffsVFXDataList.ForEach(entry => entry.OnBuffStarted.Add(() => hasBurnt = true));
            game.Tell("watching");

            var maxHp = await game.Hear("health");
            await game.Until(() => hasLevelled && hasBurnt && $"{friend.Health.MaxHp}" == maxHp && !friend.IsRightHandDominant);
            await game.Seconds(0.7f);
            game.Screenshot("friend");

            var barrel = Stage.Find<ExplodableObject>()!;
            barrel.GiveDamage(new DamageInfo { damage = 100, damageType = DamageType.Bullet });
            await game.Until(() => barrel.ExplosionCalled && !barrel.Require<Collider>().Enabled);
            game.Tell("seen");
        });

    [Fact]
    public Task AKillInPvpPaysTheKillerAndStartsTheVictimOver() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom(pvp: true);
            var victim = NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine);
            var points = game.Character.Skills.AvailablePoints;
            await EnterSafeArea(game);
            await game.TeleportToOpenGround();
            for (var kills = 0; kills < PvpSkillsManager.ZombiesToKillForSkillPoint; kills++)
            {
                var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Forward * 8);
                zombie.GiveDamage(new DamageInfo { damage = zombie.MaxHp, damageType = DamageType.Bullet, from = game.Player.Transform });
            }
            await game.Until(() => game.Character.Skills.AvailablePoints > points);

            points = game.Character.Skills.AvailablePoints;
            await game.Hear("exposed");
            await game.DrawPistol();
            await game.TeleportBeside(victim.Transform.Position, 5);
            game.Player.Health.IsImmortal = true;
            await game.Kill(victim.Health);
            await game.Until(() => PVPKillsCounter.Instance.PlayersKillStreak == 1);
            Assert.True(game.Character.Skills.AvailablePoints > points);
            game.Screenshot("pvp-kill");
            await game.Frames();
            await game.Until(
                () => Stage.FindAll<NetworkedStorageItemsController>().Any(bag => bag.Object.Template == StorageTemplates.PlayerBag));
            await game.Until(() => victim.IsAlive, timeout: 60);
            game.Tell("seen");
        },
        async game =>
        {
            await game.MeetInRoom(pvp: true);
            var fallen = game.Character;
            BackpackController.Instance.AddItem(GameItems.Scrap.Id, 3);
            await EnterSafeArea(game);
            await game.TeleportTo(Places.Shore.Arrival.Position);
            await game.Until(() => !game.Player.Health.IsImmortal);
            game.Tell("exposed");

            await game.Until(() => game.Character != fallen, timeout: 120);
            await game.Until(() => game.Player.IsAlive && game.Player.Inventory.IsHoldingWeapon, timeout: 60);
            Assert.Equal(0, BackpackController.Instance.GetAmountOfItem(GameItems.Scrap.Id));
            await game.Hear("seen");
        });

    private static void AssertReflectionsEnd(PlayedGame game, Health barrel)
    {
        var health = game.Player.Health;
        DamageReflector[] reflectors = [health.Require<DamageReflector>(), barrel.Object.Add(new DamageReflector())];
        foreach (var reflector in reflectors)
            (reflector.DamageReflectChance, reflector.DamageReflectDamage) = (1, 1);

        health.IsImmortal = false;
        health.Heal();
        health.GiveDamage(new DamageInfo { damage = 1, from = health.Transform });
        Assert.Equal(health.MaxHp - 1, health.Hp);
        health.GiveDamage(new DamageInfo { damage = 1, from = barrel.Transform });
        Assert.InRange(barrel.MaxHp - barrel.Hp, 2, 5);
    }

    private static async Task EnterSafeArea(PlayedGame game)
    {
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportBeside(Places.Camp.Anchor(AnchorKind.Campfire).Position, 18);
        await game.Until(() => game.Player.Health is { IsInSaveZone: true, IsImmortal: true });
        await game.UntilShown("safe area");
    }
}
