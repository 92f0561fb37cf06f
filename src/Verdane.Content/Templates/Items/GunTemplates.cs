namespace Verdane.Content.Templates;

/// <summary>The template of a gun: its mechanism, its moving parts, and everything that a shot shows and sounds like.</summary>
internal static class GunTemplates
{
    private const float BulletSpeed = 90;
    private const string SlideName = "Slide";

    private static readonly Dictionary<Model, Template> LooseMagazines = [];

    private static readonly Template Blast = new("Gun blast", root =>
    {
        var flames = ShotEffects.MuzzleFlash(root).StartingByItself(true);
        root.Add(new PrefabPoolElementController());
        root.Add(new TimeParticlePoolController { particleSystem = flames, duration = 0.8f });
    });

    private static readonly Model Flare = new("Muzzle flare", m =>
        m.Limb(Vector3.Zero, new Vector3(0.07f, 0, 0.22f), 0.03f, 0.004f, Palette.Lamplight).Glow().MirrorX());

    private static readonly MotionGraph Mechanism = DefineMechanism();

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
            reloadSequence = root.Add(new ArcadeReloadSequence { timeToReload = design.ReloadSeconds }),
            additionalBehavior = design.Pellets > 1 ? muzzle.Add(Cone(design)) : null,
            itemIKController = root.Add(new ItemIKController { offHandRootIK = offHand }),
            weaponDamageBalancer = root.Add(new PVPFirearmDamageBalance
            {
                weaponBalanceDataList = WeaponTemplates.ToKill(
                    SecondsToKillPlayer(design), (rarity, time) => new PVPFirearmDamageBalance.Entry(rarity, time)),
            }),
        });
        AddEffects(root, gun, design, model, muzzle);
        AddSounds(root, gun, design);
        if (design.Model.Slide is { } slide)
        {
            model.Child(SlideName).Add(slide);
            root.Add(new FirearmAnimatorController { firearmBehavior = gun, animator = model.Add(new MotionPlayer(Mechanism)) });
        }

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

    private static void AddEffects(SceneObject root, FirearmBehavior gun, GunDesign design, SceneObject model, SceneObject muzzle)
    {
        var flare = muzzle.Child("Flare").Scaled(MathF.Sqrt(design.Kick) * FrontEnd.Current.Fittings.Enlarged(1.5f)).Inactive();
        flare.Add(Flare).CastsShadows = false;
        var light = muzzle.Add(new PointLight { Color = Palette.Lamplight, Range = 5, Intensity = design.Kick, Enabled = false });
        gun.onUse.Wire(root.Add(new MuzzleFlashEffect
        {
            muzzleFlash = flare.Transform,
            muzzleLight = light,
            effectTime = 0.07f,
        }).StartEffect);

        var port = design.Model.Body.MarksNamed(ItemMarks.EjectionPort).Select(mark => model.Child("Port", mark)).FirstOrDefault() ?? model;
        root.Add(new FirearmAdditionalEffectController
        {
            firearm = gun,
            onUseEffect = muzzle.Child("Blast").Add(new OnItemUseRotated { shootEffect = Blast }),
            releasable = MagazineRelease(root, design, model),
            releaseController = root.Add(new CardridgeReleaseController
            {
                cardridgeSystem = design.Pellets > 1 ? ShotEffects.ShellCasing(port) : ShotEffects.Casing(port),
                releaseDelay = design.Cycle is null ? 0.02f : design.Interval * 0.45f,
            }),
        });
        root.Add(new BulletHitEffectsController { firearm = gun });
        root.Add(new FirearmRecoilData
        {
            startRepeatIndex = 2,
            recoilPattern = [.. Enumerable.Range(0, 5).Select(shot => Recoil(shot, design.Kick))],
        });
        if (design.Kick > 2)
            gun.onUse.Wire(root.Add(new CameraShake
            {
                intensivity = 60,
                duration = 0.15f,
                posInfluence = new Vector3(0.08f),
                rotInfluence = new Vector3(0.3f),
            }).Shake);
    }

    /// <summary>The muzzle climbs over the first shots of a burst, and then wanders from side to side.</summary>
    private static SingleShotRecoilData Recoil(int shot, float kick) =>
        new(new Vector3(0, 0.005f, -0.03f) * kick, new Vector3(-3 - Math.Min(shot, 2), shot % 2 == 0 ? 1 : -1, 0) * kick);

    private static void AddSounds(SceneObject root, FirearmBehavior gun, GunDesign design)
    {
        var speaker = root.Add(new AudioEmiter());
        gun.onUse.Wire(() => speaker.Play(design.Shots));
        gun.onReload.Wire(() => speaker.Play(GunSounds.Reload));
        gun.onTriggerPressedWithoutAmmo.Wire(() => speaker.Play(GunSounds.DryFire));

        var isQuiet = design.Shots == GunSounds.Silenced;
        gun.onUse.Wire(root.Add(new FirearmAudioEffectEmiteVR
        {
            itemBehavior = gun,
            audioAudibilityRange = isQuiet ? 6 : 12 + 4 * design.Kick,
        }).Emit);

        var afterShot = root.Add(new AfterItemUseDelayController
        {
            itemBehavior = gun,
            delay = design.Cycle is null ? 0.45f : design.Interval * 0.35f,
        });
        afterShot.OnUseDelay.Wire(
            () => speaker.Play(design.Cycle ?? Rng.Pick(design.Pellets > 1 ? GunSounds.ShellCasing : GunSounds.Casing)));
    }

    private static IReleseable MagazineRelease(SceneObject root, GunDesign design, SceneObject model)
    {
        if (design.Model.Magazine is not { } magazine)
            return root.Add(new EmptyRelease());
        var seated = model.Child("Magazine", design.Model.Body.Mark(ItemMarks.Magazine));
        seated.Add(magazine);

        // A revolver's drum is tipped out at once; a box is pulled and flung.
        return design.Model.Slide is null
            ? root.Add(new MagReleaseController
            {
                magPrefab = LooseMagazine(magazine),
                dummyMagObject = seated,
                magReleasePoint = seated.Transform,
            })
            : root.Add(new AnimatedMagRelease { magPrefab = LooseMagazine(magazine), dummyMagObject = seated });
    }

    private static Template LooseMagazine(Model magazine) => LooseMagazines.GetValueOrDefault(magazine) ?? (LooseMagazines[magazine] = new(
        $"Loose {magazine.Name}",
        root =>
        {
            root.OnLayer(LayerType.Item).Scaled(WeaponTemplates.HeldScale).Add(magazine);
            root.Add(new BoxCollider { Center = magazine.Bounds.Center, Size = magazine.Bounds.Size });
            root.Add(new Body { Mass = 0.5f, PassesThrough = CollisionLayers.Creatures });
            root.Add(new BulletDropSoundPlayer { dropSounds = GunSounds.Casing, minVelocityToPlay = 1.5f });
            root.Add(new PrefabPoolElementController());
            root.Add(new MagazinePoolElementController());
        }));

    private static MotionGraph DefineMechanism()
    {
        var layer = new MotionLayer("Slide");
        var closed = layer.State("Closed", Slide("Closed", 0.1f, _ => 0));
        var cycling = layer.State("Cycling", Slide("Cycling", 0.12f, progress => MathF.Sin(progress * MathF.PI)));
        var locked = layer.State("Locked", Slide("Locked", 0.05f, progress => progress));
        var released = layer.State("Released", Slide("Released", 0.06f, progress => 1 - progress));
        layer.FromAnyTo(cycling).When(FirearmAnimatorController.Shot);
        layer.FromAnyTo(locked).When(FirearmAnimatorController.Empty);
        layer.FromAnyTo(released).When(FirearmAnimatorController.ClipRelease);
        layer.FromAnyTo(closed).When(FirearmAnimatorController.Idle);
        cycling.To(closed);
        released.To(closed);
        return new MotionGraph("Gun mechanism", layer);
    }

    private static MotionClip Slide(string name, float seconds, Func<float, float> pull) =>
        MotionClip.Once(name, seconds, frame => frame.Shift(SlideName, Vector3.Back * 0.05f * pull(frame.Progress)));
}
