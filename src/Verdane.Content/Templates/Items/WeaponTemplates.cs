using Verdane.Game.TopDown;

namespace Verdane.Content.Templates;

/// <summary>The templates of melee weapons and bows, and what they share with guns.</summary>
internal static class WeaponTemplates
{
    /// <summary>Weapons are a little larger than life, to be told apart from the camera's height.</summary>
    public const float HeldScale = 1.2f;

    public static readonly LayerMask Targets = LayersConverter.GetLayerMask(LayerType.Enemy, LayerType.HitBox, LayerType.Item);

    public static readonly LayerMask TargetsAndCover = Targets | ItemParts.Ground | LayersConverter.GetLayerMask(LayerType.Vehicle);

    public static void Melee(SceneObject root, Item item, MeleeDesign design)
    {
        var model = ItemParts.Show(root, design.Model).Scaled(HeldScale);
        var tip = model.Child("Tip", design.Model.Whole.Mark(ItemMarks.Tip));
        var trail = tip.Child("Trail").Inactive();
        trail.Add(new TrailVisual
        {
            Material = ParticleMaterials.Flat,
            Lifetime = 0.14f,
            StartWidth = 0.22f,
            Tint = Color.White.WithAlpha(0.5f),
        });

        // The controller stands this box on the holder's feet, with its Z up and its -Y towards the blade.
        var blade = root.Child("Blade").Inactive();
        var reach = blade.Add(new BoxCollider
        {
            IsTrigger = true,
            Size = new(0.3f, design.Reach, 1.8f),
            Center = new(0, -design.Reach / 2, 0.9f),
        });

        const float SweepStart = 0.5f;
        var melee = Weapon(root, item, model, TrainingCategory.strength, Trainings.Strength, new MeleeBehavior
        {
            useTime = design.Interval,
            continuousUse = true,
            damageType = design.DamageType,
            critDamageMultiplier = design.CriticalMultiplier,
            hitTrigger = blade.Add(new TriggerEvents()),
            hitPoint = tip.Transform,
            particleEffects = trail,
            fireAudioSource = root.AddSpeaker((design.IsHeavy ? MeleeSounds.HeavySwing : MeleeSounds.LightSwing)[item.Id % 2]),
            characterToMeleeHitboxOffset = new Vector3(0, 1, SweepStart),
            boxCastSize = new Vector3(design.Sweep, 0.95f, (design.Reach - SweepStart) / 3),
            weaponDamageBalancer = root.Add(new PVPHitCountDamageBalance
            {
                weaponBalanceDataList = ToKill(
                    MathF.Round(3.5f / design.Interval), (rarity, hits) => new PVPHitCountDamageBalance.Entry(rarity, hits)),
            }),
        });
        melee.onSlash.Wire(melee.HitAllInFront);

        var impacts = design.DamageType == DamageType.Crushing ? ImpactSounds.BluntOnFlesh : ImpactSounds.BladeInFlesh;
        root.Add(new TopDownMeleeController
        {
            meleeBehaviour = melee, hitCollider = reach, hitPoint = tip.Transform, hitSoundPlayer = ItemParts.Sounds(root, impacts),
        });
        root.Add(new TopDownMeleeWeaponImpulseController { meleeBehaviour = melee, impulseSource = Jolt(root, design.Interval * 0.12f) });
    }

    public static void Bow(SceneObject root, Item item, BowDesign design)
    {
        var model = ItemParts.Show(root, design.Model.Body).Scaled(HeldScale);
        var bowString = model.Child("String");
        bowString.Add(design.Model.Slide!);
        var bow = Weapon(root, item, model, TrainingCategory.precision, Trainings.Precision, new BowBehaviour
        {
            shouldEquipToOtherHand = true,
            isUsingBothHands = true,
            amountType = AmountType.amountOfUse,
            usageCounter = new UsageCounterByOtherItem(item.WeaponData.CustomAmmo!),
            nock = model.Child("Nock", design.Model.Whole.Mark(ItemMarks.Nock)).Transform,
            fullPullTime = design.DrawSeconds,
            minPullForce = 0.25f,
            arrowSpeed = (design.Speed / 2, design.Speed),
            arrowRange = (design.Range / 2, design.Range),
            targetDetectionRange = design.Range,
            useTime = design.DrawSeconds,
            weaponDamageBalancer = root.Add(new WeaponDamageBalance { strengthOfFlattening = 1.5f, baseDamagePerCent = 0.2f }),
        });

        var controller = root.Add(new TopDownBowController { bowBehaviour = bow });
        root.Add(new TopDownBowString
        {
            bowController = controller,
            straight = bowString.Require<MeshVisual>(),
            drawn = root.Add(new LineVisual { Width = 0.014f, Color = Palette.Cream }),
        });
        var arrow = root.Child("Arrow in hand");
        arrow.Add(AmmoModels.Arrow);
        root.Add(new TopDownFakeArrowController
        {
            arrow = arrow,
            bowController = controller,
            arrowOffset = Vector3.Back * AmmoModels.Arrow.Bounds.Min.Z,
        });
        var bend = MotionClip.Once("Bend", 1).Sets<MeshVisual>(BoneName.Self, (limbs, pull) =>
            limbs.Transform.LocalScale = HeldScale * new Vector3(1, 1 - 0.1f * pull, 1 + 0.7f * pull));
        root.Add(new TopDownBowAnimatorController
        {
            bowController = controller,
            animator = model.Add(new MotionPlayer(bend) { Speed = 0 }),
        });
        root.Add(new TopDownBowSoundsController
        {
            bowController = controller,
            audioSource = root.AddSpeaker(),
            shootAudio = BowSounds.Release[0],
            stretchSound = BowSounds.Creak[0],
            stretchSoundFrequency = 0.3f,
            pitchRange = (0.9f, 1.3f),
        });
    }

    public static T Weapon<T>(SceneObject root, Item item, SceneObject model, TrainingCategory training, TrainingTabData table, T weapon)
        where T : WeaponBehavior
    {
        weapon.damageIgnoreMask = weapon is MeleeBehavior ? Targets | ItemParts.Ground : TargetsAndCover;
        weapon.damageController = root.Add(new DamageController { trainingData = table, categories = [training] });
        var skins = root.Add(new WeaponSkinsController { skins = [new WeaponSkin()] });
        skins.weaponSkinsEquipper = root.Add(new WeaponSkinsEquipper { modelRoot = model, weapon = weapon, weaponSkinsController = skins });
        return ItemParts.Carried(root, item, model, weapon);
    }

    /// <summary>What it takes to kill a player, in hits or in seconds: each step of rarity takes a tenth off.</summary>
    public static List<T> ToKill<T>(float common, Func<RarityType, float, T> entry) =>
    [
        .. Enum.GetValues<RarityType>()
            .Where(rarity => rarity != RarityType.Undefined)
            .Select(rarity => entry(rarity, common * (1 - 0.1f * (int)rarity))),
    ];

    public static CameraRandomImpulseSource Jolt(SceneObject root, float strength) =>
        root.Add(new CameraRandomImpulseSource
        {
            xShake = (-strength, strength),
            yShake = (-strength, strength),
            zShake = (-strength, strength),
        });
}
