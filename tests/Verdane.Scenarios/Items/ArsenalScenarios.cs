/*
 * Uses weapons and explosives in solo games through the K key, and checks what each use costs.
 * Every scenario starts its own game, puts the item in hand, reads the stock beforehand and
 * compares it with what is left. Where a zombie is the target, its health or its damage event
 * proves the hit, and it is despawned before the next item gets a new one.
 */
namespace Verdane.Scenarios;

public class ArsenalScenarios
{
    [Fact]
    public Task EveryWeaponHurtsAZombieAndPaysForItsShots() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        foreach (var weapon in GameItems.Catalogue.GetItemsByType(ItemType.Weapon)
            .Where(weapon => weapon.AdditionalType != WeaponTypes.Bow))
        {
            var ammo = GameItems.Catalogue.GetItemsByType(ItemType.Ammo).Find(item => item.AdditionalType == weapon.AdditionalType);
            if (ammo is not null)
                BackpackController.Instance.AddItem(ammo, 40, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
            var held = await game.TakeInHand(weapon);
            await game.Until(() => held is not FirearmBehavior { BulletsInMag: 0 }, 20, $"{weapon} is loaded");
            // Shots are counted from the event and not from key presses, since one hold of 0.3
            // seconds may fire several times or not at all.
            var (owned, shots) = (held.ItemUsageCount, 0);
            held.OnUseAt += _ => shots++;

            var zombie = await game.FaceEnemy(ammo is null ? 1.3f : 5, level: 3);
            var health = zombie.Hp;
            // Ends with the first change in the zombie's health. Twenty pulls are allowed; a
            // twenty-first fails the test instead of looping on.
            for (var pulls = 0; zombie.Hp == health; pulls++)
            {
                Assert.True(pulls < 20, $"The {weapon} never hits.");
                await game.Hold(Key.K, seconds: 0.3f);
                await game.Frames(2);
            }

            game.Screenshot($"weapon-{weapon}");
            await game.Seconds(0.3f);
            zombie.NetObject.Despawn();
            // A weapon without ammo of its type must keep its count, while others pay one per
            // shot: 3 shots from 40 leave 37.
            Assert.Equal(ammo is null ? owned : owned - shots, held.ItemUsageCount);
        }
    });

    [Fact]
    public Task TheLastRoundStartsAReloadAndTheMagazineFalls() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var pistol = await game.DrawPistol(rounds: 15);
        var owned = pistol.ItemUsageCount;

        await game.Hold(Key.K, until: () => pistol.ActionType == ItemAction.Reload);
        await game.Until(() => Stage.Find<MagazinePoolElementController>() is not null);
        await game.Until(() => pistol.ActionType == ItemAction.Idle);
        // Reloading only moves rounds from the reserve to the magazine, so the sum shows just the
        // 12 that were fired.
        Assert.Equal(owned - 12, pistol.BulletsInMag + pistol.Ammo);
    });

    [Fact]
    public Task EachExplosiveIsSpentAndHurtsAZombie() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        foreach (var explosive in new[] { GameItems.Grenade, GameItems.Molotov, GameItems.Mine })
        {
            await game.TakeInHand(explosive, amount: 2);
            var zombie = await game.FaceEnemy(6);
            var wasHurt = false;
            // Latches on the first hit that carries this explosive's id, so damage from another
            // source does not count.
            zombie.OnReceiveDamage += hit => wasHurt |= hit.byItemId == explosive.Id;
            await game.Press(Key.K);
            await game.Until(() => wasHurt, 20, $"the {explosive} hurts the zombie");
            await game.Seconds(0.2f);
            game.Screenshot($"explosive-{explosive}");
            await game.Seconds(0.5f);
            Assert.Equal(1, game.Owned(explosive));
            zombie.NetObject.Despawn();
        }
    });
}
