/*
 * Tests effects that last for a time, on health, on the player's bonuses and on a single stat. The
 * bleed runs on a crate with a buff receiver, and the bonuses are read from a
 * PlayerBonusesController as one multiplier for each type, which is 1 when nothing is in force.
 * The stat effects sit in an EffectExecution queue that the test advances by hand.
 */
using Verdane.Game.Tests.Combat;

namespace Verdane.Game.Tests.Player;

public sealed class BuffTests : CombatTest
{
    [Fact]
    public void ABleedDealsItsShareOnceHoweverOftenItIsRenewed()
    {
        var health = SpawnCrate(root => root.Add(new BuffsEffectReceiver
        {
            allBuffs = PlayerBuffs.Timed,
            health = root.Require<Health>(),
        }));
        var receiver = health.Require<BuffsEffectReceiver>();
        var bleed = new BuffData { type = BuffType.Bleed, affectTime = 2, affectValue = 0.5f };
        var announced = new List<string>();
        receiver.OnBuffStarted += _ => announced.Add("started");
        receiver.OnBuffEnded += _ => announced.Add("ended");

        receiver.ApplyBuff(bleed, Hit(40));
        receiver.ApplyBuff(bleed, Hit(4000));
        // The share is 0.5 x 40 = 20, and 5 of it are dealt at once. The renewal with 4000 must
        // add nothing, though its own share would be 2000.
        Assert.Equal(95, health.Hp);
        Run(3);

        Assert.InRange(100 - health.Hp, 20, 25);
        Assert.Equal(["started", "ended"], announced);
    }

    [Fact]
    public void KitsStackAndAnOfferOnlyRestarts()
    {
        var bonuses = new SceneObject("Bonuses").Add(new PlayerBonusesController());
        var kit = new ConsumableItemBonus(BonusType.Damage, 0.25f, 2);
        var offer = new PlayerBonus { type = BonusType.Damage, duration = 2 };
        foreach (var seconds in new[] { 1, 0.1f })
        {
            bonuses.AddBonus(kit);
            bonuses.AddBonus(offer);
            Run(seconds);
        }

        // Two kits of 0.25 add up, while the offer counts 1 however often it is given: 1 + 0.5 + 1
        // = 2.5.
        Assert.Equal(2.5f, bonuses.BonusMultiplier(BonusType.Damage));
        Run(1.2f);
        // At 2.3 seconds the first kit has run out. The second kit and the offer restarted with it
        // last until 3, which leaves 1 + 0.25 + 1 = 2.25.
        Assert.Equal(2.25f, bonuses.BonusMultiplier(BonusType.Damage));
        Run(1);
        Assert.Equal(1, bonuses.BonusMultiplier(BonusType.Damage));
    }

    [Fact]
    public void KitsAndPacksGiveWhatTheySay()
    {
        var bonuses = new SceneObject("Bonuses").Add(new PlayerBonusesController());
        (Item Kit, BonusType Type)[] kits =
        [
            (GameItems.AdrenalineKit, BonusType.Damage), (GameItems.HealthRegenKit, BonusType.HealthRegeneration),
            (GameItems.MovementKit, BonusType.Movement), (GameItems.ArmorKit, BonusType.DamageReduction),
        ];
        foreach (var (item, type) in kits)
        {
            var kit = (ConsumableItem)item.consumableData!;
            kit.Use(bonuses.Object, null);
            Assert.Equal(1 + kit.Boost, bonuses.BonusMultiplier(type));
        }

        bonuses.AddBonus(new ConsumableItemBonus(BonusType.Ammo, 1, 60));
        Assert.Equal(2 * GameItems.Pistol.RoundsPerPack, GameItems.Pistol.RoundsPerPurchase);
    }

    [Fact]
    public void EffectsOnAStatRunInTurnAndOweNothingAfterAnOddDuration()
    {
        var execution = new EffectExecution();
        execution.Enqueue(new OverTimeEffect(50, 2.5f));
        execution.Enqueue(new OverTimeEffect(-10, 1));
        Assert.Equal(40, execution.ValueToCome);

        // OfType drops the advances that bring no tick. The query is lazy: Advance runs only while
        // the next assertion reads it, so ValueToCome has to be checked after that.
        var changes = Enumerable.Range(0, 12).Select(_ => execution.Advance(0.5f, tickTime: 1)).OfType<float>();

        Assert.Equal([20, 20, 20, -10], changes);
        Assert.Equal(0, execution.ValueToCome);
    }
}
