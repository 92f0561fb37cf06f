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
        await game.TeleportBeside(barrel.Transform.Position, 6);
        await game.Kill(barrel);
        await game.Seconds(0.25f);
        game.Screenshot("barrel");
        Assert.False(barrel.Require<Collider>().Enabled);
    });

    [Fact]
    public Task AKillInPvpPaysTheKillerAndStartsTheVictimOver() => Scenario.Run(
        async game =>
        {
            await game.MeetInRoom(pvp: true);
            var victim = NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine);
            var points = game.Character.Skills.AvailablePoints;
            await EnterSafeArea(game);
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

    private static async Task EnterSafeArea(PlayedGame game)
    {
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportBeside(Places.Camp.Anchor(AnchorKind.Campfire).Position, 18);
        await game.Until(() => game.Player.Health is { IsInSaveZone: true, IsImmortal: true });
        await game.UntilShown("safe area");
        game.Screenshot("safe-area");
        await game.Frames();
    }
}
