using System.Runtime.InteropServices;

namespace Verdane.Game.Tests.Combat;

public sealed class HealthTests : CombatTest
{
    [Fact]
    public void DeathComesOncePerLifeAndNegativeDamageDoesNotHeal()
    {
        var health = SpawnCrate();
        var deaths = 0;
        health.OnDeath += _ => deaths++;

        health.GiveDamage(Hit(-50));
        Assert.Equal(100, health.Hp);
        for (var i = 0; i < 3; i++)
            health.GiveDamage(Hit(60));
        Assert.Equal((0, 1), (health.Hp, deaths));

        health.ResetObject();
        health.GiveDamage(Hit(100));
        Assert.Equal(2, deaths);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.25f, true)]
    [InlineData(0.35f, false)]
    public void AHeadshotIsOneWhoseLineMeetsTheSkull(float aside, bool isHeadshot)
    {
        var skull = new SceneObject("Skull").At(0, 1.7f, 0).Scaled(2).Add(new SphereCollider { Radius = 0.15f });
        var rule = skull.Object.Add(new SkullHeadshotRule { skull = skull });
        var onTrunk = new CastHit { Point = new Vector3(aside, 1.7f, -0.5f) };

        Assert.Equal(isHeadshot, rule.IsHeadshot(onTrunk, Vector3.Forward * 3, shooter: Vector3.Back));
    }

    [Fact]
    public void RegenerationWaitsForTheDelayAndThenComesInSteps()
    {
        var health = Spawn<Health>(root => root.Add(new DestroyableObjectHealth { canRegenerateHp = true, regenSteps = 0.5f }));
        health.GiveDamage(Hit(50));
        Run(0.9f);
        Assert.Equal(50, health.Hp);
        Run(0.9f);
        Assert.Equal(60, health.Hp);
    }

    [Fact]
    public void AHitTravelsAsSeventyTwoBytesWithCleanPadding()
    {
        var sent = new DamageInfoRpc(Hit(7) with { headshot = true, byItemId = 258, impactType = HitSurfaceType.Metal, forceValue = 1.5f });
        var bytes = MemoryMarshal.AsBytes([sent]).ToArray();

        Assert.Equal(72, bytes.Length);
        Assert.Equal([7, 1, 0, 0, 2, 2, 2, 0], MemoryMarshal.Cast<byte, int>(bytes)[..8].ToArray());
        Assert.Equal(1.5f, BitConverter.ToSingle(bytes, 56));
    }

    [Theory]
    [InlineData(DamageType.Bullet, null, 20)]
    [InlineData(DamageType.Explosion, null, 10)]
    [InlineData(DamageType.Bullet, false, 10)]
    [InlineData(DamageType.Bullet, true, 5)]
    public void AHelmetTakesTheHeadsWeaknessAway(DamageType type, bool? helmetOverrides, int expected)
    {
        var health = SpawnCrate(root =>
        {
            var parts = root.Require<Health>().damageModifierController = root.Add(new DamageModifierController
            {
                modifiersConfig = PlayerBalance.BodyParts,
                bodyPartsModifiers = [root.Add(new BodyPartHitbox { BodyPart = SimplifiedBodyPart.Head })],
            });
            if (helmetOverrides is not { } overrides)
                return;

            // A random set is put on at the spawn and again when its mask is announced, and must count once.
            var helmet = new ArmorPart
            {
                CoveredParts = [SimplifiedBodyPart.Head],
                ModifierData = new() { DamageModifier = new() { ModifierValue = 0.5f }, Priority = 1, OverrideBaseMultiplier = overrides },
            };
            root.Add(new RandomizableArmorController { damageModifierController = parts, minAmountOfParts = 1, ArmorParts = [helmet] });
        });

        health.GiveDamage(Hit(10, type, health.Require<Collider>()));
        Assert.Equal(expected, 100 - health.Hp);
    }

    [Fact]
    public void AFullReductionCanBeTakenOffAgain()
    {
        var defence = new SceneObject("Player").Add(new DamageReductorPlayer());
        defence.AddBuffDamageReduction(0.5f);
        defence.AddBuffDamageReduction(1);
        Assert.Equal(0, defence.ApplyDamageReduction(Hit(100)).damage);

        defence.RemoveBuffDamageReduction(1);
        defence.AddBuffBlockChance(1);
        defence.AddBuffDamageToBlock(10);
        Assert.Equal(40, defence.ApplyDamageReduction(Hit(100)).damage);
    }

    [Fact]
    public void BarrelsSetEachOtherOffBlastOnceEachAndRestock()
    {
        var barrels = Spawn<ExplodableObject>(
            root =>
            {
                root.OnLayer(LayerType.Enemy).Add(new SphereCollider { Radius = 0.3f });
                root.Add(new ExplodableObject
                {
                    singleDamageAOE = root.Add(new SingleDamageAOE()),
                    hitParticleObject = new Template("Sparks", sparks => ShotEffects.SparkImpact(sparks)),
                    numbOfHitEffectInstances = 0,
                    explosionParticle = FireEffects.BarrelExplosion(root),
                });
            },
            Vector3.Zero, Vector3.Right * 2, Vector3.Right * 6);
        barrels[2].MaxHp = barrels[2].Hp = 500;

        for (var i = 0; i < 4; i++)
            barrels[0].GiveDamage(Hit(60));
        Assert.Equal([0, 0, 400], barrels.Select(barrel => barrel.Hp));

        // One who joins after a blast learns only that the barrel is spent.
        barrels[2].restockSeconds = 2;
        barrels[2].ExplosionCalled = true;
        Run(1);
        Assert.False(barrels[2].IsAlive);
        Run(1.5f);
        Assert.True(barrels[2] is { IsAlive: true, ExplosionCalled: false });
    }

    [Fact]
    public void AZoneTicksOnWhatStandsInItAndForgetsWhatVanishes()
    {
        var health = SpawnCrate();
        var zone = new SceneObject("Zone").At(0, 0, 9);
        zone.Add(new SphereCollider { Radius = 2, IsTrigger = true });
        zone.Add(new AOEDamage { damegePerTick = 10 });
        Step();
        health.Transform.Position = zone.Transform.Position;
        Run(1.3f);
        Assert.Equal(80, health.Hp);

        health.Require<Collider>().Enabled = false;
        Run(2);
        Assert.Equal(80, health.Hp);
    }
}
