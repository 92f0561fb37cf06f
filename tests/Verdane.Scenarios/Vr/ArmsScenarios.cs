using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios.Vr;

/// <summary>Blades, bows and what is thrown, in a player's own hands.</summary>
public class ArmsScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task ABladeStrikesAsHardAsItIsSwung() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportToOpenGround();
        await game.Toughen();
        foreach (var item in new[] { GameItems.Knife, GameItems.SpikedBat })
        {
            var blade = (MeleeBehaviorVR)await game.TakeInHand(item);
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 3);
            zombie.MaxHp = zombie.Hp = 5000;
            await game.Seconds(3);
            await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.4f);
            for (var swing = 0; swing < 4; swing++)
            {
                await game.Hold(Key.W, until: () => game.DistanceTo(zombie) < 1.1f);
                var hp = zombie.Hp;
                await game.Press(Inputs.Mouse.Left);
                await game.Until(() => zombie.Hp < hp, timeout: 1);
                game.Screenshot($"vr-{item.Id}-struck-{swing}");
                var share = (hp - zombie.Hp) / (float)blade.WeaponStats.BaseDamage;
                Assert.InRange(share, 0.5f, 2);
                await game.Seconds(blade.UseTime + 0.3f);
            }

            // A player who only looks about with it in hand hurts nobody.
            var unhurt = zombie.Hp;
            game.Headset.Head.LookAt(null);
            for (var frame = 0; frame < 120; frame++)
            {
                game.Headset.Head.Turn(new Vector2(frame / 30 % 2 == 0 ? -5 : 5, 0));
                await game.Frames();
            }

            Assert.Equal(unhurt, zombie.Hp);
            zombie.Object.Destroy();
        }
    });

    [Fact]
    public Task FoodGoesToTheMouthAndTheCanteenUnderWater() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        await game.TeleportToOpenGround();
        var save = game.Character;
        await game.LookAt(() => game.Position + new Vector3(4, 1.2f, 0));
        foreach (var item in new[] { GameItems.CannedBeans })
        {
            var food = (await game.TakeInHand(item, 2)).Require<EdibleItem>();
            await game.Seconds(1);
            game.Screenshot($"food-{item.Id}-held");
            await game.Frames(2);
            var owned = game.Owned(item);
            await game.Press(Inputs.Mouse.Left);
            for (var i = 0; i < 12; i++)
            {
                await game.Seconds(0.3f);
                game.Screenshot($"food-{item.Id}-mouth-{i:00}");
            }
            await game.Until(() => !game.Headset.Right.IsBusy);
            await game.Seconds(1f);
            File.AppendAllText("/tmp/arms-m.txt", $"{item} {owned} {game.Owned(item)} {food.RemainingUses} {food.ItemBehavior.IsReadyToUse} {game.Headset.Right.Refusal} {game.Headset.Left.Refusal}\n");
        }

        var barrel = Stage.FindAll<WaterBarrelController>().OrderBy(b => Vector3.Distance(b.Transform.Position, Places.Camp.Center)).First();
        await game.TeleportBeside(barrel.Transform.Position with { Y = barrel.Object.Parent!.Transform.Position.Y }, 0.95f);
        var canteen = (await game.TakeInHand(GameItems.Canteen)).Require<EdibleItem>();
        canteen.RemainingUses = 3;
        await game.Seconds(1);
        await game.LookAt(() => barrel.Surface);
        await game.Seconds(0.5f);
        game.Screenshot("canteen-0");
        await game.Frames(2);
        await game.Press(Inputs.Mouse.Left);
        for (var i = 1; i < 16; i++)
        {
            await game.Seconds(0.7f);
            File.AppendAllText("/tmp/arms-m.txt", $"canteen {canteen.RemainingUses}\n");
            game.Screenshot($"canteen-{i}");
        }
        await game.Until(() => !game.Headset.Right.IsBusy);
        await game.LookAt(() => barrel.Surface + Vector3.Up * 3);
        await game.Press(Inputs.Mouse.Left);
        await game.Seconds(0.8f);
        game.Screenshot($"canteen-sip");
        await game.Seconds(1.8f);
        File.AppendAllText("/tmp/arms-m.txt", $"canteen {canteen.RemainingUses}\n");
    });

    [Fact]
    public Task ArrowsFlyFromADrawnString() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportToOpenGround();
        await game.Toughen();
        BackpackController.Instance.AddItem(GameItems.Arrow, 30, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        game.Player.Inventory.UnequipItem(true, false);
        await game.TakeInHand(GameItems.HuntingBow);
        await game.Seconds(1);
        foreach (var distance in new[] { 6f, 11f })
        {
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * distance);
            zombie.MaxHp = zombie.Hp = 5000;
            await game.Seconds(3);
            await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.2f);
            game.Screenshot($"bow-{distance}-ready");
            await game.Frames(2);
            for (var shot = 0; shot < 4; shot++)
            {
                var (hp, arrows) = (zombie.Hp, game.Owned(GameItems.Arrow));
                Inputs.Mouse.Left.Write(true);
                for (var i = 0; i < 5; i++)
                {
                    await game.Seconds(0.3f);
                    if (shot == 0)
                        game.Screenshot($"bow-{distance}-{i}");
                }

                var bow = Stage.Find<PLMTarsilPhysicsBow>()!;
                var start = bow.ArrowTransform!.Position;
                var way = zombie.Transform.Position + Vector3.Up * 1.2f - start;
                var f = bow.ArrowTransform!.Forward;
                File.AppendAllText("/tmp/arms-m.txt", $"tension {bow.Tension} yaw off {Scalar.AngleBetween(way.Yaw, f.Yaw)} pitch {MathF.Asin(f.Y) * 57.3f} way {MathF.Atan2(way.Y, way.Flat.Length()) * 57.3f} bow yaw off {Scalar.AngleBetween(way.Yaw, bow.WorldForward.Yaw)}\n");
                Inputs.Mouse.Left.Write(false);
                for (var i = 0; i < 4; i++)
                {
                    await game.Seconds(0.15f);
                    if (shot == 0)
                        game.Screenshot($"bow-{distance}-shot-{i}");
                }
                await game.Seconds(0.6f);
                File.AppendAllText("/tmp/arms-m.txt", $"{distance} ({game.DistanceTo(zombie)}): {hp - zombie.Hp} spent {arrows - game.Owned(GameItems.Arrow)} {game.Headset.Right.Refusal}\n");
            }

            zombie.Object.Destroy();
        }
    });

    [Fact]
    public Task ThrowsLandWhereThePlayerLooks() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportToOpenGround();
        await game.Toughen();
        game.Player.Inventory.UnequipItem(true, false);
        foreach (var distance in new[] { 4f, 4f, 4f, 6f, 8f, 10f, 12f, 12f })
        {
            var eyes = Camera.Main!.Transform.Position;
            var can = HandScenarios.Place(GameItems.CannedBeans, game.Position + new Vector3(0.5f, 1.1f, 0));
            await game.Seconds(0.3f);
            await game.RightHand.Take(can);
            var target = Island.OnGround(game.Position + Vector3.Right * distance);
            await game.LookAt(() => target);
            await game.Seconds(0.5f);
            game.Headset.Right.Throw(target);
            await game.Until(() => game.Headset.Right.Held is null);
            await game.Frames(2);
            var speed = can.Rigidbody!.Velocity;
            var start = can.Transform.Position;
            var low = Vector3.Zero;
            await game.Until(() => (low = can.Transform.Position).Y < target.Y + 0.15f, 5);
            File.AppendAllText("/tmp/arms-m.txt", $"{distance}: off along {(low - target).X:F2} across {(low - target).Z:F2}; left {(start - game.Position)} at {speed} {speed.Length():F2}\n");
            foreach (var post in Stage.FindAll<BoxCollider>().Where(box => box.Object.Name == "Post"))
                post.Object.Destroy();
            can.Object.Destroy();
        }
    });
}
