/*
 * Plays two solo games, each a chain of short steps that share one player, backpack and set of
 * learnt skills. The first covers shooting, slashing, arrows and grenades, the second healing,
 * crafting, cooking, herbs, fuel and chests on a phone build. Enemy spawners are switched off
 * before the steps, so that the zombies a step raises are the ones it measures. A step compares
 * totals with what it gave itself, so a new step that leaves grenades or ingredients behind can
 * upset a later one.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class FieldcraftScenarios
{
    /// <summary>
    /// UseAKit needs this build, because it clicks a button of the mobile controls.
    /// </summary>
    private static readonly GameSetup Phone = new() { Build = BuildKind.Phone, Width = 1600 };

    [Fact]
    public Task ShotsSwingsAndThrowsShowAndLeaveWhatTheyShould() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();
        await FireOneRound(game);
        await SwingThrice(game);
        await RecoverArrows(game);
        await AimAGrenade(game);
    });

    [Fact]
    public Task ThingsAreGatheredMadeTakenApartAndBurnt() => Scenario.Run(Phone, async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();
        await UseAKit(game);
        await CraftAndDismantle(game);
        await BurnASteak(game);
        await PullAHerb(game);
        await PourFuel(game);
        await LootAChestOnce(game);
    });

    /// <summary>
    /// Grants exactly as many points as there are tiers and spends one call per tier, looking the
    /// skill up anew each time.
    /// </summary>
    private static void Learn(PlayerSkillType type, int tiers = 1)
    {
        PlayerSaveController.CurrentPlayerSave.Skills.IncreaseAvailablePoints(tiers);
        for (var tier = 0; tier < tiers; tier++)
            PlayerSkillsManager.Instance.LearnSkill(PlayerSkillsManager.Instance[type]!);
    }

    private static async Task FireOneRound(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        var pistol = await game.DrawPistol();
        var (rounds, flash) = (pistol.ItemUsageCount, pistol.Require<MuzzleFlashEffect>());
        // Fires by a direct call at a point 4 units to the right, so one call stands for one round
        // and no key timing can add a second.
        pistol.Use(game.Position + Vector3.Right * 4, use: true);

        // The waits run one after the other, each with a second of its own: the flash first, then
        // the casing, then the mark of the impact.
        await game.Until(() => flash.muzzleFlash.Object.IsActive, timeout: 1);
        game.Screenshot("shot");
        await game.Until(() => pistol.Require<CardridgeReleaseController>().cardridgeSystem.ParticleCount > 0, timeout: 1);
        await game.Until(() => Stage.Find<Decal>() is not null, timeout: 1);
        Assert.Equal(rounds - 1, pistol.ItemUsageCount);
    }

    private static async Task SwingThrice(PlayedGame game)
    {
        var blade = (MeleeBehavior)await game.TakeInHand(GameItems.Machete);
        var zombie = await game.FaceEnemy(1.3f, level: 20);
        await game.Toughen();
        var (swings, hits) = (0, 0);
        // Slashes and hits come from separate events, and only damage with the blade's id counts
        // as a hit.
        blade.onSlash.Add(() => swings++);
        zombie.OnReceiveDamage += hit => hits += hit.byItemId == blade.ItemId ? 1 : 0;

        await game.Hold(Key.K, until: () => swings == 3);
        // The third slash may be reported before its hit lands, so the counts are compared a
        // second later. They are compared with each other, not with 3, in case another slash slips
        // in.
        await game.Seconds(1);

        Assert.Equal(swings, hits);
        zombie.NetObject.Despawn();
    }

    private static async Task RecoverArrows(PlayedGame game)
    {
        Learn(PlayerSkillType.ArrowRecovery);
        // With a chance of 1 each arrow that hits can be recovered, while the negative drop chance
        // keeps ordinary loot away. The single active marker further down is then the bundle of
        // arrows.
        BonusLootProvider.Instance.lootBonusControllers.OfType<ProjectilesRecoveryLootBonusController>().Single().chanceToRecover = 1;
        LootDrops.Zombie.dropChance = -1;
        var stock = 10;
        game.Give((GameItems.Arrow, stock));
        await game.TakeInHand(GameItems.HuntingBow);
        var zombie = await game.FaceEnemy(9, level: 3);
        var hits = 0;
        zombie.OnReceiveDamage += _ => hits++;
        while (zombie.IsAlive)
        {
            // The hold ends once the bow is almost fully drawn, and letting go of the key looses
            // the arrow.
            await game.Hold(Key.K, until: () => game.TopDown.ArrowShooter.PullForce > 0.99f);
            await game.Seconds(0.6f);
            Assert.Equal(--stock, game.Owned(GameItems.Arrow));
        }

        var bundle = Stage.FindAll<DropIndicator>().Single(marker => marker.ui.IsActive);
        await game.Seconds(2);
        await game.Interact(bundle.Require<PointerTarget>());
        // Arrows that missed stay lost. After four shots with three hits, stock is 6 and the
        // bundle brings it to 9.
        Assert.Equal(stock + hits, game.Owned(GameItems.Arrow));
    }

    private static async Task AimAGrenade(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        await game.TakeInHand(GameItems.Grenade, amount: 2);
        var freeArc = game.Player.GetInChildren<TrajectoryDrawer>()!.throwIndicator.Points;
        // The last point is taken out now, because the same list is expected to be empty at the
        // end of this step.
        var landing = freeArc[^1];
        game.Screenshot("grenade-free-arc");
        await game.Press(Key.K);
        await game.Until(
            () => Stage.FindAll<ThrowableWeapon>().Exists(thrown => Vector3.Distance(thrown.Transform.Position, landing) < 0.6f), 3);
        await game.Seconds(3);

        await game.FaceEnemy(8);
        var arc = game.Player.GetInChildren<TopDownThrowingAimingCurveController>()!.aimingCurve;
        await game.Until(() => arc.Enabled);
        // With an enemy to aim at, the curve of 25 points replaces the free arc, whose list must
        // have been emptied.
        Assert.Equal((25, 0), (arc.PointCount, freeArc.Count));
    }

    private static async Task UseAKit(PlayedGame game)
    {
        await game.TeleportToOpenGround();
        var health = game.Player.Require<PlayerHealth>();
        var button = MobileGUIManager.Instance.mobileControlsController.secondInteractButton;
        // Picking this kit up makes the first of two. The steak and the second kit then show that
        // the button takes the icon of whatever was received last.
        await game.Interact(game.Lay(GameItems.MedicineKit).Require<PointerTarget>());
        game.Give((GameItems.RawSteak, 1));
        Assert.Contains(button.Object.GetAllInChildren<Image>(), image => image.Sprite == GameItems.RawSteak.GetIcon());
        game.Give((GameItems.MedicineKit, 1));
        Assert.Contains(button.Object.GetAllInChildren<Image>(), image => image.Sprite == GameItems.MedicineKit.GetIcon());

        // At full health the click must spend nothing, so both kits are still there.
        await game.Click(button);
        Assert.Equal(2, game.Owned(GameItems.MedicineKit));

        health.Change(-0.6f);
        await game.Click(button);
        await game.Seconds(0.5f);
        game.Screenshot("kit-locked");
        // From full health the loss leaves about 0.4 of the maximum, so a result above 0.85 can
        // only come from the one kit that was spent.
        Assert.Equal((1, true), (game.Owned(GameItems.MedicineKit), health.Hp > health.MaxHp * 0.85f));
        Assert.True(ConsumableItemController.Instance.CooldownLeft > 0);
    }

    private static async Task CraftAndDismantle(PlayedGame game)
    {
        Learn(PlayerSkillType.Grenade);
        game.Give((GameItems.Gunpowder, 3), (GameItems.Scrap, 2), (GameItems.Spring, 1));
        await game.OpenMenuPage(MenuViewType.Crafting);
        var crafting = Stage.Find<CraftingView>()!;
        await game.Click(LocalizationController.Text("Crafting_Ammo"));
        // The molotov is picked only to see that its recipe names the quest it depends on; the
        // grenade is the one that gets made.
        await game.Pick(crafting.recipeList, GameItems.Molotov.GetIcon());
        await game.UntilShown(SouthChapter.BadSeed.Quest.Title);
        await game.CheckScreen("crafting-by-quest");
        await game.Pick(crafting.recipeList, GameItems.Grenade.GetIcon());
        await game.Click("Crafting_Craft");
        Assert.Equal((1, 0), (game.Owned(GameItems.Grenade), Ingredients()));

        await game.OpenMenuPage(MenuViewType.Inventory);
        await game.Pick(Stage.Find<InventoryView>()!.itemList, GameItems.Grenade.GetIcon());
        Assert.False(Stage.Find<ItemInteractionView>()!.dismantleButton!.Interactable);
        await game.CheckScreen("dismantling-unlearned");
        Learn(PlayerSkillType.Dismantling);
        // The grenade is picked again after the skill is learnt, since the view was last filled
        // while dismantling was still locked.
        await game.Pick(Stage.Find<InventoryView>()!.itemList, GameItems.Grenade.GetIcon());
        await game.Click("Inventory_Dismantle");
        // Crafting used up all 6 ingredients, 3 gunpowder, 2 scrap and 1 spring, and dismantling
        // gives half of them back.
        Assert.Equal((0, 3), (game.Owned(GameItems.Grenade), Ingredients()));
        await game.Click("CloseMenu");

        // Adds up all three kinds, so the checks hold whichever of them are returned.
        int Ingredients() => game.Owned(GameItems.Gunpowder) + game.Owned(GameItems.Scrap) + game.Owned(GameItems.Spring);
    }

    /// <summary>The player takes meat off as soon as it is done, so this piece is left hanging over the fire.</summary>
    private static async Task BurnASteak(PlayedGame game)
    {
        var fire = Nearby.Nearest<Campfire>(Places.Camp.Center).Transform.Position;
        await game.TeleportBeside(fire, 2.5f);
        var steak = game.Lay(GameItems.RawSteak);
        // Owner, attachment, gravity and position together keep the steak in the fire, where
        // nothing lets it fall or takes it off. The clock starts only once it hangs there.
        steak.OwnersPlayerController = game.Player;
        steak.Require<AttachableItem>().SetIsAttached(true);
        steak.ItemPhysics.SetGravity(false);
        steak.Transform.Position = fire;
        var start = Time.Now;

        await game.Until(() => steak.ItemData == GameItems.BakedSteak);
        Assert.Equal(5, Time.Now - start, 0.2f);
        await game.Until(() => steak.ItemData == GameItems.BurnedSteak);
        // Both times run from the same start, so the steak burns about 4 seconds after it is done.
        Assert.Equal(9, Time.Now - start, 0.2f);
    }

    private static async Task PullAHerb(PlayedGame game)
    {
        var herb = Stage.Find<HerbRootDestroyer>()!;
        // Root and item are noted before the herb is pulled, because both are checked after it has
        // gone into the backpack.
        var (root, item) = (herb.herbRoot, herb.Require<ItemBehavior>().ItemData);
        await game.TeleportBeside(herb.Transform.Position, 2);
        await game.Seconds(1);
        game.Screenshot("herb-ring");
        await game.Interact(herb.Require<PointerTarget>());

        // The root must outlast the pickup for a moment and then vanish by itself within 6
        // seconds.
        Assert.Equal((1, true), (game.Owned(item), root.Exists()));
        await game.Until(() => !root.Exists(), timeout: 6);
    }

    private static async Task PourFuel(PlayedGame game)
    {
        var generator = Nearby.Nearest<GeneratorController>(Places.FuelStop.Center);
        var stream = generator.GetInChildren<FluidContainer>()!.pouringParticle;
        await game.Interact(generator.Require<PointerTarget>());
        await game.Until(() => generator.currentFuel > 40, timeout: 5);
        game.Screenshot("pouring");
        Assert.True(stream.IsEmitting);

        // Being full is not enough: the stream has to stop as well, or it would pour on into a
        // full generator.
        await game.Until(() => generator.IsFull && !stream.IsEmitting, timeout: 5);
    }

    private static async Task LootAChestOnce(PlayedGame game)
    {
        const float Restock = 20;
        Stage.Find<LootedSpots>()!.restockSeconds = Restock;
        // Takes a spawner that makes at most one chest and has none yet, so the first visit is
        // what brings it about and the counts can only be 0 or 1.
        var spawner = Stage.FindAll<NetworkObjectsSpawner>().First(single => single.spawnsCountRange.Max == 1 && Chests(single) == 0);
        await Visit();
        var chest = spawner.SpawnedObjects[0]!;
        await game.TeleportBeside(chest.Transform.Position);

        // Whatever lies beside the chest may hold the selection.
        chest.Require<PointerTarget>().OnInteract(true);
        await game.Click("Storage_TakeAll");
        await game.Press(Key.Escape);

        // This visit has to come before the restock time is up, so the looted chest must stay
        // away. The full wait that follows makes sure the time has passed for the last visit.
        await Visit();
        Assert.Equal(0, Chests(spawner));

        await game.Seconds(Restock);
        await Visit();
        Assert.Equal(1, Chests(spawner));

        static int Chests(NetworkObjectsSpawner spawner) => spawner.SpawnedObjects.Count(chest => chest is not null);

        async Task Visit()
        {
            // Goes to the place farthest from the spawner and comes back, so that the spawner sees
            // the player leave and arrive again.
            await game.TeleportTo(Places.All.MaxBy(place => Vector3.Distance(place.Center, spawner.Transform.Position))!.Arrival.Position);
            await game.TeleportBeside(spawner.Transform.Position, 4);
        }
    }
}
