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
        await game.Seconds(1);
        foreach (var item in new[] { GameItems.Knife, GameItems.Machete, GameItems.SpikedBat, GameItems.FireAxe })
        {
            var blade = (MeleeBehaviorVR)await game.TakeInHand(item);
            await game.Seconds(1);
            await game.LookAt(() => game.Position + new Vector3(2, 1.2f, 0));
            game.Screenshot($"blade-{item.Id}-held");
            await game.Frames(2);
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 3f);
            zombie.MaxHp = zombie.Hp = 5000;
            await game.Seconds(3);
            await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.4f);
            await game.Hold(Key.W, until: () => game.DistanceTo(zombie) < 1.1f, timeout: 8);
            game.Screenshot($"blade-{item.Id}-ready");
            await game.Frames(2);
            for (var swing = 0; swing < 6 && zombie.IsAlive; swing++)
            {
                var hp = zombie.Hp;
                await game.Press(Inputs.Mouse.Left);
                for (var step = 0; step < 6; step++)
                {
                    await game.Seconds(0.07f);
                    if (swing == 0)
                    {
                        game.Screenshot($"blade-{item.Id}-{step}");
                        await game.Frames(1);
                    }
                }

                await game.Seconds(0.8f);
                File.AppendAllText("/tmp/arms-m.txt", $"{item.Id} base {blade.WeaponStats.BaseDamage} x{blade.additionalDamageMultiplier}: {hp - zombie.Hp} at {game.DistanceTo(zombie)}\n");
            }

            var before = zombie.Hp;
            var fast = 0f;
            var raw = 0f;
            for (var turn = 0; turn < 200; turn++)
            {
                game.Headset.Head.LookAt(null);
                game.Headset.Head.Turn(new Vector2(6 * ((turn / 30) % 2 * 2 - 1), 0));
                await game.Frames();
                fast = MathF.Max(fast, blade.Speed);
                raw = MathF.Max(raw, blade.plmGrabbable.GetAverageVelocity(20, 2).Length());
            }
            File.AppendAllText("/tmp/arms-m.txt", $"turning {before - zombie.Hp} {fast} of {raw}\n");
            zombie.Object.Destroy();
        }
    });
}
