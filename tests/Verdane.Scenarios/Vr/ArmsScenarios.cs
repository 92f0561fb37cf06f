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
}
