using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;
using Verdane.Headset;

namespace Verdane.Scenarios;

/// <summary>Blades, bows and what is thrown, in a player's own hands.</summary>
public class ArmsScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task ABladeStrikesAsHardAsItIsSwung() => Scenario.Run(Alone, async game =>
    {
        await game.PlayInPeace();
        await game.Toughen();
        foreach (var item in new[] { GameItems.Knife, GameItems.SpikedBat })
        {
            var blade = (MeleeBehaviorVR)await game.TakeInHand(item);
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 3);
            zombie.MaxHp = zombie.Hp = 5000;
            var gentlestShove = float.PositiveInfinity;
            zombie.OnReceiveDamage += hit => gentlestShove = hit.isKnockback
                ? MathF.Min(gentlestShove, hit.direction!.Value.Length())
                : gentlestShove;
            await game.Seconds(3);
            await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.4f);
            foreach (var (swing, reach) in new[] { 1.1f, 1, 0.85f, 0.7f }.Index())
            {
                await game.Hold(Key.W, until: () => game.DistanceTo(zombie) < reach);
                var hp = zombie.Hp;
                await game.Press(Inputs.Mouse.Left);
                await game.Until(() => zombie.Hp < hp, timeout: 1);
                game.Screenshot($"vr-{item.Id}-struck-{swing}");
                var share = (hp - zombie.Hp) / (float)blade.WeaponStats.BaseDamage;
                Assert.InRange(share, 0.5f, 2);
                await game.Seconds(blade.UseTime + 0.3f);
            }

            Assert.True(gentlestShove >= 4);

            // A player who only looks about with it in hand hurts nobody.
            var unhurt = zombie.Hp;
            game.Headset.Head.LookAt(null);
            for (var frame = 0; frame < 120; frame++)
            {
                game.Headset.Head.Turn(new Vector2(frame / 30 % 2 == 0 ? -5 : 5, 0));
                await game.Frames();
            }

            Assert.Equal(unhurt, zombie.Hp);

            // Nor does its face fill the view of one who walks into it.
            await game.LookAt(zombie.head!);
            await game.Hold(Key.W, seconds: 1);
            Assert.True(Vector3.Distance(zombie.head!.Position, Camera.Main!.Transform.Position) > 0.9f);
            zombie.Object.Destroy();
        }

        // Nor is the enemy of the first hunt spared, though it stands a step too far away and the player looks past its ear.
        var practice = Stage.Find<TutorialEnemyStats>()!;
        await game.TeleportTo(practice.Transform.Position + Vector3.Right * 1.9f);
        await game.LookAt(() => practice.Transform.Position + new Vector3(0, 1.55f, 0.3f));
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => practice.Hp < practice.MaxHp, timeout: 3);
    });

    [Fact]
    public Task FoodGoesToTheMouthAndTheCanteenUnderWater() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.TeleportToOpenGround();
        await game.LookAt(() => game.Position + new Vector3(4, 1.2f, 0));

        // Medicine is for the ill.
        game.Player.PlayerNeedsController.GetController(PlayerStatType.Poisoning)!.Change(0.3f);

        // A lid to lift, a tab to press, a cork to pull, and nothing at all.
        foreach (var item in new[] { GameItems.CannedBeans, GameItems.Soda, GameItems.Antidote, GameItems.Apple })
        {
            await game.TakeInHand(item, 2);
            await game.Seconds(0.5f);
            var owned = game.Owned(item);
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(1);
            game.Screenshot($"vr-{item}-opened");
            await game.Until(() => game.Owned(item) == owned - 1, 6);
            await game.Until(() => !game.Headset.Right.IsBusy);
        }

        // One that the other hand passes over comes at a slant. It opens too, for a click before the hand has quite got it.
        game.Player.Inventory.UnequipItem(true, false);
        game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.CannedBeans.Id)!, false);
        await game.Seconds(1);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held is not null, timeout: 2);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => game.Owned(GameItems.CannedBeans) == 0, 6);
        await game.Until(() => !game.Headset.Right.IsBusy);

        await TakeLidTwice(game);
        await BurstInHand(game);

        var barrel = Nearby.Nearest<WaterBarrelController>(Places.Camp.Center);
        await game.TeleportBeside(Island.OnGround(barrel.Transform.Position), 0.95f);
        var canteen = (await game.TakeInHand(GameItems.Canteen)).Require<EdibleItem>();
        canteen.RemainingUses = 3;

        // The hand that turns the cap puts its apple away for that.
        game.Player.EquipItem(PlayerSaveController.GetFirstItemSaveDataById(GameItems.Apple.Id)!, false);
        await game.LookAt(() => barrel.Surface + Vector3.Down * 0.6f);
        await game.Seconds(0.5f);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => canteen.RemainingUses > 3, 6);
        game.Screenshot("vr-canteen");
        var start = Time.Now;
        await game.Until(() => canteen.IsFull, 6);
        Assert.InRange(Time.Now - start, 2.5f, 3.5f);

        // Full, it is drunk from even over water.
        await game.Until(() => !game.Headset.Right.IsBusy);
        await game.LookAt(() => barrel.Surface);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => canteen.RemainingUses == 9, 3);
        await game.Until(() => !game.Headset.Right.IsBusy);

        // So it is by somebody who looks up, with the barrel right behind them.
        await game.LookAt(() => 2 * Camera.Main!.Transform.Position - barrel.Surface);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => canteen.RemainingUses == 8, 3);
        await game.Until(() => !game.Headset.Right.IsBusy);
        await game.LookAt(() => barrel.Surface + Vector3.Up * 3);
        canteen.RemainingUses = 0;
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => game.Headset.Right.Refusal == Refusal.Empty, 1);

        // In a fight nobody waits for the hand to come up from the belt. Afterwards it is free again for the string of the bow.
        await game.TakeInHand(GameItems.HuntingBow);
        game.Player.Health.Change(-0.5f);
        await game.Press(Key.Digit7);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => game.Owned(GameItems.Bandage) == 0, 6);
        await game.Seconds(0.5f);
        Assert.Null(game.RightHand.Held);
    });

    [Fact]
    public Task ArrowsAndThrowsGoWhereThePlayerLooks() => Scenario.Run(Alone, async game =>
    {
        await game.PlayInPeace();
        BackpackController.Instance.AddItem(GameItems.Arrow, 30, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        game.Player.Inventory.UnequipItem(true, false);
        var bow = (await game.TakeInHand(GameItems.HuntingBow)).Require<PLMTarsilPhysicsBow>();

        // A bow that has no place on the body comes through a death, with the other hand free for its string.
        game.Player.Health.SetImmortality(false);
        game.Strike(game.Player.Health, 3);
        await game.Click("DeathPanel/Respawn", timeout: 30);
        await game.TeleportToOpenGround();
        await game.Toughen();

        // Whoever thinks better of it lets go of the string, and keeps the arrow.
        game.Headset.Right.Take(bow.NockGrabbable);
        await game.Until(() => game.RightHand.Held == bow.NockGrabbable, timeout: 3);
        await game.Press(Key.E);
        await game.Until(() => game.RightHand.Held is null && !game.Headset.Right.IsBusy, timeout: 2);
        await game.Seconds(0.3f);
        Assert.Equal(30, game.Owned(GameItems.Arrow));

        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 11);
        zombie.MaxHp = zombie.Hp = 5000;
        await game.Seconds(3);
        await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.2f);
        for (var shot = 0; shot < 2; shot++)
            await Shoot(holdFor: 1.2f);

        // By hand the arrow comes from the quiver.
        UserGameSettings.Settings.weaponReloadType = WeaponReloadMode.Realistic;
        UserGameSettings.Settings.isBowOffsetEnabled = true;
        UserGameSettings.Save();
        await game.Seconds(0.3f);
        await Shoot(holdFor: 2.4f);
        zombie.Object.Destroy();

        // And the magazine from the pouch on the belt.
        game.Give((GameItems.PistolAmmo, 30));
        var pistol = (await game.TakeInHand(GameItems.Pistol)).Require<PLMGunBase>();
        await game.Hold(Key.R, until: () => pistol.IsBulletChambered, timeout: 5);
        await game.Until(() => !game.Headset.Left.IsBusy);

        foreach (var item in new[] { GameItems.Grenade, GameItems.Molotov, GameItems.Mine })
        {
            await game.TakeInHand(item, 2);
            zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 11);
            zombie.MaxHp = zombie.Hp = 5000;
            await game.Seconds(2);
            var spot = zombie.Transform.Position;
            await game.LookAt(() => spot);
            game.Screenshot($"vr-{item}-held");
            await game.Press(Inputs.Mouse.Left);
            await game.Until(() => zombie.Hp < 5000, 9);
            game.Screenshot($"vr-{item}-exploded");
            zombie.Object.Destroy();
        }

        async Task Shoot(float holdFor)
        {
            var (hp, arrows) = (zombie.Hp, game.Owned(GameItems.Arrow));
            Inputs.Mouse.Left.Write(true);
            await game.Seconds(holdFor);
            game.Screenshot($"vr-bow-{holdFor}");
            var isBeforeEye = Stage.Find<DynamicBowOffsetController>()!.rightOffset.LocalPosition != Vector3.Zero;
            Assert.Equal(UserGameSettings.Settings.isBowOffsetEnabled, isBeforeEye);
            Inputs.Mouse.Left.Write(false);
            await game.Until(() => zombie.Hp < hp, 3);
            Assert.Equal(arrows - 1, game.Owned(GameItems.Arrow));
            await game.Until(() => !game.Headset.Right.IsBusy);
        }
    });

    /// <summary>Whoever lets go of a lid before it is off still has the tin, also one that was only just found.</summary>
    private static async Task TakeLidTwice(PlayedGame game)
    {
        game.Player.Inventory.UnequipItem(true, false);
        var tin = HandScenarios.Place(GameItems.CannedBeans, game.Position + new Vector3(0.7f, 1.1f, 0));
        await game.Seconds(0.5f);
        await game.RightHand.Take(tin);
        var lid = tin.Require<VRItemInteractionStepsController>().CurrentStep.ItemInteractionPart.PartGrabbable;
        await game.LeftHand.Take(lid);
        lid.ForceRelease();
        await game.Seconds(0.5f);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => tin.Require<ItemBehavior>().IsReadyToUse, timeout: 6);
        await game.Until(() => !game.Headset.Left.IsBusy && !game.Headset.Right.IsBusy);
        game.RightHand.Held?.ForceRelease();
    }

    /// <summary>What breaks against a wall is neither in the hand nor in the backpack any more.</summary>
    private static async Task BurstInHand(PlayedGame game)
    {
        var ball = await game.TakeInHand(GameItems.Snowball, 2);
        await game.Seconds(0.5f);
        ball.Require<DestructibleController>().TryDestruct(ball.Transform.Position, Vector3.Down);
        await game.Until(() => game.RightHand.Held is null && game.Owned(GameItems.Snowball) == 1, timeout: 5);
        await game.Until(() => !ball.IsLive, timeout: 5);
    }
}
