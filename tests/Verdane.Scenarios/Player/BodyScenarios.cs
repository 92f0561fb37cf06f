/*
 * Checks what the player's body and hands do in a solo game: walking pace, weapons that are hidden
 * and shown, aiming, hits on heads and armour, loot and the view distance. The scenarios share one
 * setup but run separately, and they tend to measure a plain value first, be it a stride, a damage
 * or a field of view, so that later values can be compared with it. The private steps run inside
 * the game of the scenario that calls them and leave the player where they end.
 */
namespace Verdane.Scenarios;

public class BodyScenarios
{
    private static readonly GameSetup Alone = new() { HasRelay = false };

    [Fact]
    public Task ThePaceAnswersToKitsAndGearAndEveryMetreCounts() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        var travel = game.TakeTravelQuest();
        var plain = await Stride(game);
        // Stride teleports before it walks, so agreement within one metre also shows that the jump
        // is not counted as travel.
        Assert.InRange(travel.Progress, plain - 1, plain + 1);

        game.Give((GameItems.SpeedImprovement, 1));
        var boots = PlayerSaveController.GetFirstItemSaveDataById(GameItems.SpeedImprovement.Id)!.Pointer;
        game.Character.ChangeImprovement(boots, equip: true);
        Assert.Equal(1.05f, await Stride(game) / plain, 0.02f);

        // The boots come off so that the kit is measured alone. Both multiplied would give about
        // 1.05 * 1.35 = 1.42, outside the 1.31 to 1.39 accepted below.
        game.Character.ChangeImprovement(boots, equip: false);
        game.Give((GameItems.MovementKit, 1));
        await game.Press(Key.E);
        Assert.Equal(1.35f, await Stride(game) / plain, 0.04f);

        await CrossTheMistAndTheSea(game);
    });

    [Fact]
    public Task AnItemThatIsShownAgainIsNoDifferent() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        var hands = game.Player.Inventory;
        var (hits, reloads) = (0, 0);
        hands.OnWeaponHit += () => hits++;
        hands.onItemSecialEvent += () => reloads++;

        var pistol = await game.DrawPistol();
        var rounds = (pistol.BulletsInMag, pistol.Ammo);
        await VisitMenu(game);
        hands.UpdateItemFromSave(pistol.ItemId);
        Assert.Equal(rounds, (pistol.BulletsInMag, pistol.Ammo));

        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 8, level: 5);
        var wounds = 0;
        zombie.OnReceiveDamage += _ => wounds++;
        game.Player.Health.GiveImmortality(600);
        // Earlier events are dropped, so that just the reload asked for below is counted.
        reloads = 0;
        await game.Hold(Key.K, until: () => wounds > 0);
        await game.Press(Key.R);
        await game.Until(() => pistol.BulletsInMag == rounds.BulletsInMag);
        // Showing an item again must not attach its handlers a second time: one wound would then
        // count as two hits, and one press of R as two reloads.
        Assert.Equal((wounds, 1), (hits, reloads));
        Assert.False(game.Player.Health.IsImmortal);

        var knife = (WeaponBehavior)await game.TakeInHand(GameItems.Knife);
        game.Give((GameItems.DamageImprovement, 1));
        game.Character.ChangeImprovement(PlayerSaveController.GetFirstItemSaveDataById(GameItems.DamageImprovement.Id)!.Pointer, true);
        await VisitMenu(game);
        // Showing the knife again must not add the improvement twice, which would give 0.3.
        Assert.Equal(0.15f, knife.DamageController.MultiplierIncrease, 1e-4f);
    });

    [Fact]
    public Task AimingDrawsTheViewInAndHeadsGiveWayUnlessHelmeted() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        var gun = await game.DrawPistol();
        var plain = gun.CreateDamage(Vector3.Zero).damage;
        var wide = Camera.Main!.FieldOfView;
        await game.Hold(Inputs.Mouse.Right, true, until: () => Camera.Main.FieldOfView < wide - 2.9f);
        await game.Until(() => Camera.Main.FieldOfView > wide - 0.01f);

        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 5);
        zombie.Hp = zombie.MaxHp = 10_000;
        var flinch = zombie.GetInChildren<RigBuilderController>()!;
        var hits = new List<DamageInfo>();
        zombie.OnReceiveDamage += hits.Add;
        await game.Seconds(4);
        await game.Hold(Key.K, until: () => flinch.ActivatedRigs > 0);
        await game.Until(() => flinch.rigBuilder.Rigs is [{ Weight: > 0.8f }, ..]);
        game.Screenshot("flinch");
        await game.Hold(Key.K, until: () => hits.Exists(hit => hit.headshot));
        Assert.Equal(2 * plain, hits.Find(hit => hit.headshot).damage);
        await game.Until(() => RigBuilderController.ActivatedRigBuilders == 0);
        game.Strike(zombie, 1);

        var guard = await game.Raise(EnemyTemplates.Armored, game.Position + Vector3.Right * 6);
        guard.Require<RandomizableArmorController>().ActivePartIndices = 0b111;
        guard.OnReceiveDamage += hits.Add;
        await game.Frames(2);
        var trunk = guard.Require<CapsuleCollider>();
        // The hit is handed over directly, on the body collider but flagged as a headshot, so no
        // aim is needed. With the armour on, the flag must be cleared and 0.8 of the damage come
        // through, cut down to a whole number: 12 becomes 9.
        gun.HandleHit(default(CastHit) with { Collider = trunk }, Vector3.Right, force: 0, isHeadshot: true);
        Assert.Equal(((int)(0.8f * plain), false), (hits[^1].damage, hits[^1].headshot));

        await ALootBoxComesToRestAndGlows(game);
    });

    private static async Task ALootBoxComesToRestAndGlows(PlayedGame game)
    {
        var start = game.Position + new Vector3(-3, 1, 0);
        var box = LootController.Instance.DropItemAtPosition(LootBoxes.Epic, start).Require<RandomizedObjectFallEffect>();
        await game.Until(() => box.particles.IsEmitting, timeout: 10);
        // The box starts one unit up, so it must have moved, but not have rolled far away.
        Assert.InRange(Vector3.Distance(box.Transform.Position, start), 0.5f, 3.5f);
        await game.Seconds(1);
        game.Screenshot("loot-box");
        await game.Frames();
    }

    private static async Task CrossTheMistAndTheSea(PlayedGame game)
    {
        // Read before the mist draws the far plane in. With 1000, the graveyard must bring it
        // below 280, and beside the boat it must be above 990 again.
        var far = Camera.Main!.Far;
        await game.TeleportTo(Places.Graveyard.Center);
        await game.Until(() => Camera.Main.Far < 0.28f * far);
        game.Screenshot("mist");
        await game.Frames();

        var boat = Stage.Find<FastTravelActivity>()!.Require<PointerTarget>();
        await game.TeleportBeside(boat.Transform.Position, 1.5f);
        await game.Until(() => Camera.Main.Far > 0.99f * far && game.SelectedTarget == boat);
        game.Screenshot("ferry");
        await game.Press(Key.F);
        await game.Until(() => Vector3.Distance(game.Position, Places.Shore.Arrival.Position) < 2);
    }

    private static async Task<float> Stride(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        var start = game.Position;
        await game.Hold(Key.D, seconds: 2);
        // The player is given time to come to a stop, so that the whole distance is in the
        // measure; height is left out of it.
        await game.Seconds(0.5f);
        return (game.Position - start).Flat.Length();
    }

    /// <summary>Weapons are put away behind the menu, and a hand that is full can be told to show its item at any time.</summary>
    private static async Task VisitMenu(PlayedGame game)
    {
        await game.OpenMenuPage(MenuViewType.Inventory);
        await game.Click("CloseMenu");
        game.Player.Inventory.UnhideItem(intoDominantHand: true);
        await game.Seconds(0.5f);
    }
}
