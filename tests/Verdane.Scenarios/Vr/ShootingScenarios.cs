/*
 * Plays one long VR session without a relay, in which a lone player shoots zombies and a wall,
 * dies more than once and heals in a crowd. The steps share one PlayedGame and depend on their
 * order: the pistol loaded at the start serves the shooting steps, and what the hand holds before
 * a death decides what is expected after it. Helpers press keys and mouse buttons, then poll the
 * game state until it agrees or a timeout fails the run. Die kills the player, and
 * DieAndRespawnHere adds the revival through the death panel.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios;

public class ShootingScenarios
{
    /// <summary>
    /// Serves both as equipment slot in the save and as holster index for the hand, so both
    /// numberings have to agree on it.
    /// </summary>
    private const int LeftShoulder = 2;

    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task AZombieIsShotAndThePlayerComesBackFromTheDead() => Scenario.Run(Alone, async game =>
    {
        await game.PlayInPeace();
        await game.Seconds(1);
        var pistol = (FirearmBehavior)game.Player.Inventory.DominantHandItem!;
        await game.Hold(Key.R, until: () => pistol.Require<PLMGunBase>().IsBulletChambered, timeout: 6);
        await ShootFromAfar(game, pistol);
        await ShootAtAWall(game);
        await ShootFromTheHip(game);

        // Nothing is asked of the death panel here, unlike in DieAndRespawnHere: the player has to
        // come alive within 60 seconds unaided.
        await Die(game);
        await game.Seconds(2);
        game.Screenshot("vr-dead");
        await game.Until(() => game.Player.IsAlive, timeout: 60);
        await game.Seconds(2);
        game.Screenshot("vr-back");
        await game.Frames();
        // Compares the instance, so another pistol of the same kind would fail.
        Assert.Same(pistol, game.RightHand.Held?.Get<ItemBehavior>());
        await AssertWalks(game);

        // What was last drawn is given back, and not what comes first on the belt.
        game.Give((GameItems.Machete, 1));
        PlayerSaveController.TrySetItemToEquipmentSlot(LeftShoulder, PlayerSaveController.GetFirstItemSaveDataById(GameItems.Machete.Id)!.Pointer);
        // A holster takes what the hand holds or fills an empty hand, so the pistol has to go away
        // before the machete can be drawn.
        await game.RightHand.UseHolster(0);
        await game.RightHand.UseHolster(LeftShoulder);
        await DieAndRespawnHere(game);
        await AssertWalks(game);
        Assert.Equal(GameItems.Machete, game.RightHand.Held?.Get<ItemBehavior>()?.ItemData);

        await HealInAFight(game);
        await DieAndRespawnHere(game);
        await TakeBandage(game);
        await DieAtAMeal(game);
    });

    private static async Task ShootFromAfar(PlayedGame game, FirearmBehavior pistol)
    {
        var gold = game.Character.CurrencyBasic;
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 9);
        // The target is a function, so the aim can follow the zombie as it walks; the loop below
        // does not aim again.
        await game.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.2f);
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(0.6f);
        for (var shot = 0; shot < 10 && zombie.IsAlive; shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            if (shot == 1)
                game.Screenshot("vr-shot");
            await game.Seconds(0.3f);
        }

        Inputs.Mouse.Right.Write(false);
        Assert.False(zombie.IsAlive);
        await game.Until(() => game.Character.CurrencyBasic > gold);
        game.Screenshot("vr-killed");

        Assert.NotEqual(pistol.WeaponStats.BulletsPerMag, pistol.BulletsInMag);
        // One more than a magazine holds: with 12 to a magazine, the wait ends at 13.
        await game.Hold(Key.R, until: () => pistol.BulletsInMag == pistol.WeaponStats.BulletsPerMag + 1 && !game.Headset.Left.IsBusy, timeout: 6);
    }

    /// <summary>The muzzle all but touches it, and no hole may be left on the gun or its flash instead.</summary>
    private static async Task ShootAtAWall(PlayedGame game)
    {
        // The wall's centre is 0.6 away and it is 0.2 thick, so its near face lies at 0.6 - 0.1 =
        // 0.5.
        var face = game.Position.X + 0.5f;
        var wall = new SceneObject("Wall").At(game.Position + new Vector3(0.6f, 1.5f, 0)).OnLayer(LayerType.WorldCollision);
        wall.Add(new BoxCollider { Size = new(0.2f, 3, 3) });
        wall.Add(new Model("Wall", m => m.Box(0.2f, 3, 3, Palette.Sand)));
        for (var shot = 0; shot < 6; shot++)
        {
            // Integer division gives the row and the remainder the column, which keeps the six
            // holes apart: shot 4 goes 0.1 up and 0.12 aside.
            var aim = wall.Transform.Position + new Vector3(0, 0.1f * (shot / 3), 0.12f * (shot % 3));
            await game.LookAt(() => aim);
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.5f);
        }

        game.Screenshot("vr-holes");
        await game.Frames();
        // With the player at X = 10, only holes centred within 0.03 of 10.5 count, so one left on
        // the gun makes the sum fall short.
        Assert.Equal(6, Stage.FindAll<TarsilProjectedDecal>().Count(hole => MathF.Abs(hole.Bounds.Center.X - face) < 0.03f));
        // The next zombie comes from the same side, and the wall would stand between it and the
        // gun.
        wall.Destroy();
    }

    /// <summary>Whoever stands right before the player is hit, even by one who looks at their brow.</summary>
    private static async Task ShootFromTheHip(PlayedGame game)
    {
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 2, level: 12);
        var head = zombie.Require<ArmsLength>().parts[0];
        await game.LookAt(() => head.Position + Vector3.Up * 0.2f);
        await game.Seconds(1);
        var hits = 0;
        zombie.OnReceiveDamage += _ => hits++;
        for (var shot = 0; shot < 6; shot++)
        {
            await game.Press(Inputs.Mouse.Left);
            await game.Seconds(0.25f);
        }

        // Counts damage events and not kills, and forgives one miss in six.
        Assert.InRange(hits, 5, 6);
        zombie.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing, direction = Vector3.Forward });
    }

    private static async Task DieAndRespawnHere(PlayedGame game)
    {
        await Die(game);
        // Inactive objects are searched too, so this does not hinge on the panel being shown
        // already.
        Stage.Find<DeathPanelController>(includeInactive: true)!.Respawn(here: true);
        await game.Until(() => game.Player.IsAlive);
    }

    /// <summary>Bodies that press close keep no hand from the mouth, and a bandage begins to help at once.</summary>
    private static async Task HealInAFight(PlayedGame game)
    {
        game.Give((GameItems.Bandage, 3));
        var health = game.Player.Health;
        await game.Until(() => !health.IsImmortal);
        (health.MaxHp, health.Hp) = (1000, 1000);
        foreach (var side in new[] { Vector3.Right, Vector3.Left, Vector3.Forward })
            EnemySteps.Summon(EnemyTemplates.Basic, game.Position + side * 2);
        // More than 50 of the 1000 points have to be lost first, which proves that the zombies
        // reach the player before the bandage is used.
        await game.Until(() => health.Hp < 950, timeout: 20);
        await TakeBandage(game);

        var (last, healed) = (health.Hp, 0);
        // Adds up rises alone, since the blows go on meanwhile: 940, 925, 935 gives 0 + 10, though
        // health is lower than at the start.
        health.OnHealthChange += hp =>
        {
            healed += Math.Max(0, hp - last);
            last = hp;
        };
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => healed > 0, timeout: 1);
        game.Screenshot("vr-healed-in-fight");
        await game.Until(() => !game.Headset.Right.IsBusy, timeout: 4);
        // The death that follows has to find a bandage in the hand again.
        await TakeBandage(game);
    }

    /// <summary>The gun that the hand is given back must fire, whatever the hand was at.</summary>
    private static async Task DieAtAMeal(PlayedGame game)
    {
        game.Give((GameItems.Apple, 1));
        await game.TakeInHand(GameItems.Apple);
        // The button stays down through death and revival, and is let go only once the player
        // lives again.
        Inputs.Mouse.Left.Write(true);
        await game.Seconds(0.5f);
        Assert.True(game.Headset.Right.IsBusy);
        await DieAndRespawnHere(game);
        Inputs.Mouse.Left.Write(false);
        await game.Until(() => !game.Headset.Right.IsBusy, timeout: 2);
    }

    private static async Task TakeBandage(PlayedGame game)
    {
        // Anything edible in the hand spares the key press, but the wait below still insists on a
        // bandage.
        if (game.RightHand.Held?.Get<EdibleItem>() is null)
            await game.Press(Key.Digit7);
        await game.Until(() => game.RightHand.Held?.Get<ItemBehavior>()?.ItemData == GameItems.Bandage, timeout: 4);
    }

    private static async Task Die(PlayedGame game)
    {
        // A revived player may still be immortal, and the blow would then not kill.
        await game.Until(() => !game.Player.Health.IsImmortal);
        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing, direction = Vector3.Forward });
        await game.Until(() => !game.Player.IsAlive);
    }

    private static async Task AssertWalks(PlayedGame game)
    {
        var place = game.Position;
        await game.Hold(Key.W, seconds: 1);
        // The lower bound shows that the legs work again, the upper one that the body was not
        // flung away.
        Assert.InRange(Vector3.Distance(place, game.Position), 0.8f, 2);
    }
}
