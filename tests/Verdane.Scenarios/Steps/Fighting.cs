using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

/// <summary>Arming the local player, and using what they hold.</summary>
public static class Fighting
{
    private const float Leash = 60;

    extension(PlayedGame game)
    {
        public TopDownPlayerController TopDown => (TopDownPlayerController)game.Player;

        public PointerTarget? SelectedTarget => game.Player.GetInChildren<TopDownPointerTargetsManager>()!.CurrentTarget;

        /// <summary>Arranges for an item to be in the backpack and in the hand.</summary>
        public async Task<ItemBehavior> TakeInHand(Item item, int amount = 1)
        {
            BackpackController.Instance.AddItem(item, amount, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
            game.SwitchTo(item);
            await game.Seconds(0.5f);
            return game.Player.Inventory.GetEquippedItem(item.Id)!;
        }

        /// <summary>Arranges for an item of the backpack to be all that the hands hold.</summary>
        public void SwitchTo(Item item) => game.SwitchTo(PlayerSaveController.GetFirstItemSaveDataById(item.Id)!);

        public void SwitchTo(ItemSaveData record)
        {
            game.Player.Inventory.UnequipItem(true, false);
            game.Player.Inventory.UnequipItem(false, false);
            var prefab = GameItems.Catalogue.GetItem(record.Id)!.Prefab!;
            game.Player.EquipItem(record, !prefab.Get<ItemBehavior>().ShouldEquipToOtherHand);
        }

        /// <summary>Arranges for a loaded pistol to be in the hand.</summary>
        public async Task<FirearmBehavior> DrawPistol(int rounds = 120)
        {
            BackpackController.Instance.AddItem(GameItems.PistolAmmo, rounds, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
            var pistol = (FirearmBehavior)await game.TakeInHand(GameItems.Pistol);
            await game.Until(() => pistol.BulletsInMag > 0);
            return pistol;
        }

        /// <summary>Holds the use key, letting the aim assist do the rest, until the victim is dead.</summary>
        public Task Kill(Health victim, float timeout = 60) => game.Hold(Key.K, until: () => !victim.IsAlive, timeout);

        /// <summary>Shoots, swings, throws or eats, with the key of the build.</summary>
        public Task UseHeld(float seconds)
        {
            var end = Time.SteadyNow + seconds;
            return game.Hold(
                game.Setup.Build == BuildKind.Vr ? Inputs.Mouse.Left : Inputs.Keyboard[Key.K], true, until: () => Time.SteadyNow >= end);
        }

        /// <summary>Stands beside something, waits for it to be selected, and presses the interact key.</summary>
        public async Task Interact(PointerTarget target, float distance = 1.3f)
        {
            await game.TeleportBeside(target.SightPoint.Position with { Y = target.Transform.Position.Y }, distance);
            await game.Until(() => game.SelectedTarget == target, timeout: 5);
            await game.Press(Key.F);
        }

        /// <summary>Arranges for an enemy to stand on the nearest walkable ground.</summary>
        public async Task<EnemyStats> Raise(Template enemy, Vector3 position, int level = 1)
        {
            Assert.True(WalkWorld.TryNearest(position, radius: 4, out var ground), $"There is no ground near {position}.");
            var raised =
                new EnemySpawnRecord(level, ground, ground, Leash).Spawn(game.Player.Runner, enemy.Get<Enemy>()).Require<EnemyStats>();
            await game.Until(() => ZombieManager.Instance.Enemies.Contains(raised));
            return raised;
        }
    }
}
