namespace Verdane.Content.Templates;

/// <summary>
/// The template of a gun, and what a shot shows wherever it is seen from. Its moving parts and its sounds are up to the front-end: they are
/// animated, or worked by hand.
/// </summary>
internal static class GunTemplates
{
    public const float BulletSpeed = 90;

    /// <summary>Smoke and flames before the muzzle.</summary>
    public static readonly Template Blast = new("Gun blast", root =>
    {
        var flames = ShotEffects.MuzzleFlash(root).StartingByItself(true);
        root.Add(new PrefabPoolElementController { mostAtOnce = 100 });
        root.Add(new TimeParticlePoolController { particleSystem = flames, duration = 0.8f });
    });

    private static readonly Model Flare = new("Muzzle flare", m =>
        m.Limb(Vector3.Zero, new Vector3(0.07f, 0, 0.22f), 0.03f, 0.004f, Palette.Lamplight).Glow().MirrorX());

    public static void Gun(SceneObject root, Item item, GunDesign design, Item ammo)
    {
        var body = design.Model.Body;
        var model = ItemParts.Show(root, body).Scaled(WeaponTemplates.HeldScale);
        var muzzle = model.Child("Muzzle", body.Mark(ItemMarks.Muzzle));
        var offHand = body.MarksNamed(ItemMarks.OffHand).Select(mark => model.Child("Off hand", mark).Transform).FirstOrDefault();

        var gun = WeaponTemplates.Weapon(root, item, model, TrainingCategory.precision, Trainings.Precision, new FirearmBehavior
        {
            useTime = design.Interval,
            continuousUse = design.IsAutomatic,
            amountType = AmountType.inMag,
            usageCounter = new UsageCounterChain(new UsageCounterByOtherItem(ammo), new UsageCounterByAmmo()),
            AnimationUseType = design.IsBoltAction ? AnimationUseType.BoltActionRifle : AnimationUseType.Default,
            isUsingBothHands = ammo.AdditionalType != WeaponTypes.Pistol,
            hapticForce = 0.3f * design.Kick,
            FirePointObj = muzzle.Transform,
            bulletsShootingController = muzzle.Add(Bullets(design)),
            additionalBehavior = design.Pellets > 1 ? muzzle.Add(Cone(design)) : null,
            itemIKController = root.Add(new ItemIKController { offHandRootIK = offHand }),
            weaponDamageBalancer = root.Add(new PVPFirearmDamageBalance
            {
                weaponBalanceDataList = WeaponTemplates.ToKill(
                    SecondsToKillPlayer(design), (rarity, time) => new PVPFirearmDamageBalance.Entry(rarity, time)),
            }),
        });
        AddEffects(root, gun, design, muzzle);
        FrontEnd.Current.Fittings.AddToGun(new GunParts(gun, design, ammo, model, muzzle, offHand));
    }

    /// <summary>A full magazine is always enough, even if some of it goes astray.</summary>
    private static float SecondsToKillPlayer(GunDesign design) => MathF.Min(2.5f, 0.85f * design.Magazine * design.Interval);

    private static BulletsShootingController Bullets(GunDesign design) => new()
    {
        bulletRange = design.Range,
        bulletSpeed = BulletSpeed,
        bulletLife = design.Range / BulletSpeed + 0.5f,
        bulletsCountPerShot = design.Pellets,
        bulletsSpread = design.Spread,
        bulletForce = (40 * design.Kick, 120 * design.Kick),
        bulletEffect = CombatEffects.BulletTag,
        headshotAimMask = WeaponTemplates.Targets,
    };

    private static ShotgunBehavior Cone(GunDesign design) => new()
    {
        range = design.Range,
        fullAngle = 2 * MathF.Atan(design.Spread) * Scalar.ToDegrees,
        damageIgnoreMask = WeaponTemplates.TargetsAndCover,
    };

    private static void AddEffects(SceneObject root, FirearmBehavior gun, GunDesign design, SceneObject muzzle)
    {
        // On the layer of the gun, as neither is to get the mark of a shot at something close by.
        var scale = MathF.Sqrt(design.Kick) * FrontEnd.Current.Fittings.Enlarged(1.5f);
        var flare = muzzle.Child("Flare").OnLayer(LayerType.Item).Scaled(scale).Inactive();
        flare.Add(Flare).CastsShadows = false;
        var light = muzzle.Add(new PointLight { Color = Palette.Lamplight, Range = 5, Intensity = design.Kick, Enabled = false });
        gun.onUse.Wire(root.Add(new MuzzleFlashEffect
        {
            muzzleFlash = flare.Transform,
            muzzleLight = light,
            effectTime = 0.07f,
        }).StartEffect);

        root.Add(new BulletHitEffectsController { firearm = gun });
        root.Add(new FirearmRecoilData
        {
            startRepeatIndex = 2,
            recoilPattern = [.. Enumerable.Range(0, 5).Select(shot => Recoil(shot, design.Kick))],
        });
        gun.onUse.Wire(root.Add(new FirearmAudioEffectEmiteVR
        {
            itemBehavior = gun,
            audioAudibilityRange = design.Shots == FirearmSounds.Silenced ? 6 : 12 + 4 * design.Kick,
        }).Emit);
    }

    /// <summary>The muzzle climbs over the first shots of a burst, and then wanders from side to side.</summary>
    private static SingleShotRecoilData Recoil(int shot, float kick)
    {
        // Two hands take most of it, and a shotgun should still be felt in them.
        var strength = MathF.Pow(kick, 1.5f);
        return new(new Vector3(0, 0.005f, -0.03f) * strength, new Vector3(-4 - Math.Min(shot, 2), shot % 2 == 0 ? 1 : -1, 0) * strength);
    }
}
