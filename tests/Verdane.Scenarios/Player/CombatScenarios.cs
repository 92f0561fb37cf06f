/*
 * Tests shooting and striking things in the world, and a player-versus-player kill seen from both
 * sides. The second scenario runs KillARival and FallToARival on two peers, which keep step by
 * messages: the victim tells "exposed" once out of protection, and the killer tells "seen" after
 * checking the victim's return. A message moved on one side needs its counterpart moved too, or a
 * peer waits in vain or acts too soon. EnterSafeArea serves both peers, EarnSkillPoint only the
 * killer.
 */
namespace Verdane.Scenarios;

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
        game.Player.Transform.Turn(new Vector3(0, 120, 0));
        await game.Hold(Key.K, until: () => blows > 0);
        game.Screenshot("dummy");
        await game.Frames();

        var target = Stage.Find<ShootingTargetHealth>()!;
        var hits = 0;
        target.OnTargetHit += () => hits++;
        await game.DrawPistol();
        // Position and facing are given in the target's own axes, so they hold however it is
        // turned.
        await game.TeleportTo(target.Transform.Pose * new Vector3(0, 0, 2.5f), facing: target.Transform.Pose * Vector3.Right);
        await game.Hold(Key.K, until: () => hits > 1);
        game.Screenshot("target");
        await game.Frames();

        var figure = Stage.Find<ShootingRangeTarget>()!;
        await game.TeleportTo(figure.Transform.Pose * new Vector3(0, 0, 3), facing: figure.Transform.Pose * Vector3.Right);
        await game.Hold(Key.K, until: () => figure.HasBeenHit, timeout: 5);
        // From here on a reported hit sets the counter, now at least 2, back to 0. Striking the
        // fallen figure must not report one, so a counter still above 0 is the passing result.
        figure.Health.OnTargetHit += () => hits = 0;
        figure.Health.GiveDamage(new DamageInfo { damageType = DamageType.Bullet, from = game.Player.Transform });
        Assert.True(hits > 0, "A figure that lies on the ground was hit again.");
        game.Screenshot("figure");
        await game.Frames();

        var barrel = Stage.Find<ExplodableObject>()!;
        // Done while the barrel still stands, as it has to take and reflect damage.
        AssertReflectionsEnd(game, barrel);
        await game.TeleportBeside(barrel.Transform.Position, 6);
        await game.Kill(barrel);
        await game.Seconds(0.25f);
        game.Screenshot("barrel");
        Assert.False(barrel.Require<Collider>().Enabled);
    });

    [Fact]
    public Task AKillInPvpPaysTheKillerAndStartsTheVictimOver() => Scenario.Run(KillARival, FallToARival);

    private static async Task KillARival(PlayedGame game)
    {
        await game.MeetInRoom(pvp: true);
        Assert.Equal(60, BackpackController.Instance.GetAmountOfItem(GameItems.PistolAmmo.Id));
        var victim = game.Other;
        await EnterSafeArea(game);
        await game.TeleportToOpenGround();
        await EarnSkillPoint(game);

        // Read after EarnSkillPoint, so that the rise checked later comes from the fight with the
        // rival and not from the dead.
        var points = game.Character.Skills.AvailablePoints;
        await game.Hear("exposed");
        Assert.True((await game.TakeInHand(GameItems.Knife)).ItemUsageCount > 0);
        await game.TeleportBeside(victim.Transform.Position);
        game.Player.Health.IsImmortal = true;
        var unhurt = victim.Health.Hp;
        await game.Hold(Key.K, until: () => victim.Health.Hp < unhurt);

        var pistol = await game.DrawPistol();
        var rounds = pistol.ItemUsageCount;
        GameItems.Pistol.GiveRounds(RarityType.Common, 12);
        Assert.Equal(rounds + 12, pistol.ItemUsageCount);
        await game.TeleportBeside(victim.Transform.Position, 5);
        await game.Hold(Key.K, until: () => game.Hears(ImpactSounds.BodyHitMark, ImpactSounds.HeadHitMark));
        await game.Kill(victim.Health);
        await game.Until(() => PVPKillsCounter.Instance.PlayersKillStreak == 1);
        // Shots go on for 1.5 seconds after the victim has fallen; none may strike a collider
        // tagged as a player, so the body must let bullets pass.
        var hitsInTheAir = 0;
        pistol.OnBulletHit += (hit, _, _) => hitsInTheAir += hit.Collider.Object.CompareTag(GameTags.Player) ? 1 : 0;
        var killed = Time.Now;
        await game.Hold(Key.K, until: () => Time.Now > killed + 1.5f);
        Assert.Equal(0, hitsInTheAir);
        Assert.True(game.Character.Skills.AvailablePoints > points);
        game.Screenshot("pvp-kill");
        Assert.Null(Stage.Find<TutorialOverlay>());
        await game.Frames();
        await game.Until(
            () => Stage.FindAll<NetworkedStorageItemsController>().Any(bag => bag.Object.Template == StorageTemplates.PlayerBag));
        await game.Until(() => victim.IsAlive, timeout: 60);
        await game.Until(() => victim.GetInChildren<MotionPlayer>()!.Status().State.Name == "GetUp", timeout: 5);
        await game.Until(() => game.DistanceTo(victim) >= 50);
        game.Tell("seen");
    }

    private static async Task FallToARival(PlayedGame game)
    {
        await game.MeetInRoom(pvp: true);
        // Kept to notice the change: death has to swap in another character object, and a wait
        // below looks for that.
        var fallen = game.Character;
        BackpackController.Instance.AddItem(GameItems.Scrap.Id, 3);
        fallen.Skills.IncreaseAvailablePoints(8);
        await EnterSafeArea(game);
        await game.TeleportTo(Places.Shore.Arrival.Position);
        await game.Until(() => !game.Player.Health.IsImmortal);
        game.Tell("exposed");

        await game.Until(() => game.Hears(SurvivorSounds.GetHit), timeout: 120);
        await game.Until(() => game.Character != fallen, timeout: 120);
        // The counter is read after the swap, so the rise waited for is a save made with the new
        // character.
        var saves = UserSaveManager.CurrentUserSave.SaveIteration;
        await game.Until(() => UserSaveManager.CurrentUserSave.SaveIteration > saves, timeout: 5);
        await game.Until(() => game.Player.IsAlive && game.Player.Inventory.IsHoldingWeapon, timeout: 60);
        Assert.Equal(0, BackpackController.Instance.GetAmountOfItem(GameItems.Scrap.Id));
        // Nothing may remain once the unlocked recipes are taken away; further unlocked recipes do
        // no harm.
        Assert.Empty(GameRecipes.Pvp.Except(PlayerCraftingRecipesManager.Instance.UnlockedRecipes));
        Assert.Equal(game.Character.Skills.AvailablePoints, Stage.Find<NotificationNewSkillPoints>()!.notificationTarget.Count);
        await game.UntilShown($"0/{PvpSkillsManager.ZombiesToKillForSkillPoint}");

        new ExpReward { amount = 60 }.GiveReward(default, RewardModifiers.None);
        Assert.StartsWith($"{game.Character.Experience}/", Stage.Find<PlayerStatusUI>()!.expText!.Text);
        Assert.Equal(2, PlayerCustomPropertiesController.GetLocalProperties().Level);
        // Leaving earlier would take away the player whom the killer is still looking at.
        await game.Hear("seen");

        LobbyManager.Instance.LeaveSession();
        await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 60);
        Assert.Equal(CharacterSaveType.Story, game.Character.SaveType);
    }

    /// <summary>Kills as many of the dead as it takes, which is more the more skills one has. Animals do not count.</summary>
    private static async Task EarnSkillPoint(PlayedGame game)
    {
        var points = game.Character.Skills.AvailablePoints;
        // The rabbit goes first, while the count is still 0, so that a counted animal would show
        // at once.
        game.Strike(await game.Raise(EnemyTemplates.Rabbit, game.Position + Vector3.Forward * 8), 1);
        Assert.Equal(0, PVPKillsCounter.Instance.ZombiesKilled);
        for (var kills = 0; kills < PvpSkillsManager.ZombiesToKillForSkillPoint; kills++)
        {
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Forward * 8);
            zombie.GiveDamage(new DamageInfo { damage = zombie.MaxHp, damageType = DamageType.Bullet, from = game.Player.Transform });
        }

        await game.Until(() => game.Character.Skills.AvailablePoints > points);
        var needed = PvpSkillsManager.ZombiesToKillForSkillPoint;
        game.Character.Skills[PlayerSkillType.CriticalHit] += 4;
        // Four ranks were written straight into the skills; this increase of 0 then passes through
        // the normal call without adding a point. The number of kills needed for the next point
        // must have gone up.
        game.Character.Skills.IncreaseAvailablePoints(0);
        Assert.True(PvpSkillsManager.ZombiesToKillForSkillPoint > needed);
    }

    private static void AssertReflectionsEnd(PlayedGame game, Health barrel)
    {
        var health = game.Player.Health;
        DamageReflector[] reflectors = [health.Require<DamageReflector>(), barrel.Object.Add(new DamageReflector())];
        // Reflection is made certain on both sides, so damage could bounce for ever. A blow from
        // oneself must cost just 1, and a blow of 1 from the barrel must cost the barrel 2 to 5 in
        // return: some bounces, then an end.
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
        // The notice has to go away while the player stays in the area.
        await game.Until(() => !game.Shows("safe area"), timeout: 12);
    }
}
