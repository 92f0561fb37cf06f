/*
 * Puts together melee weapons and bows, and supplies the steps, masks and damage tables that guns
 * use too. Each kind shows its model, fills in a behavior and passes it to Weapon, which adds
 * training, skins and the carried body. Melee stops at the model: it gives the parts to the
 * front-end, and Wield takes such parts and completes the weapon. ToKill makes the balance tables
 * for players.
 */
namespace Verdane.Content.Templates;

/// <summary>The templates of melee weapons and bows, and what they share with guns.</summary>
internal static class WeaponTemplates
{
    public static readonly LayerMask Targets = LayersConverter.GetLayerMask(LayerType.Enemy, LayerType.HitBox, LayerType.Item);

    /// <summary>
    /// Must stay below Targets: static fields are set in the order they are written, and above it
    /// the mask would lack those layers.
    /// </summary>
    public static readonly LayerMask TargetsAndCover = Targets | ItemParts.Ground | LayersConverter.GetLayerMask(LayerType.Vehicle);

    /// <summary>From far above, weapons can only be told apart a little larger than life.</summary>
    public static float HeldScale => FrontEnd.Current.Fittings.Enlarged(1.2f);

    public static void Melee(SceneObject root, Item item, MeleeDesign design)
    {
        var model = ItemParts.Show(root, design.Model).Scaled(HeldScale);
        var tip = model.Child("Tip", design.Model.Whole.Mark(ItemMarks.Tip));
        FrontEnd.Current.Fittings.AddBlows(new MeleeParts(root, item, design, model, tip));
    }

    /// <summary>Makes an item of a melee weapon that deals its blows in the front-end's own way.</summary>
    public static T Wield<T>(MeleeParts parts, T weapon) where T : WeaponBehavior
    {
        var design = parts.Design;
        weapon.useTime = design.Interval;
        weapon.critDamageMultiplier = design.CriticalMultiplier;
        // The interval must be above zero. At 0.5, 3.5 seconds hold 7 hits. Rounding comes before
        // the discount for rarity, so a rarity of value 1 gets 6.3 hits, not a whole number.
        weapon.weaponDamageBalancer = parts.Root.Add(new PVPHitCountDamageBalance
        {
            weaponBalanceDataList = ToKill(
                MathF.Round(3.5f / design.Interval), (rarity, hits) => new PVPHitCountDamageBalance.Entry(rarity, hits)),
        });
        return Weapon(parts.Root, parts.Item, parts.Model, TrainingCategory.strength, Trainings.Strength, weapon);
    }

    public static void Bow(SceneObject root, Item item, BowDesign design)
    {
        var model = ItemParts.Show(root, design.Model.Body).Scaled(HeldScale);
        var bowString = model.Child("String");
        // The string is a child apart from the body, so that the front-end, which gets it in
        // BowParts, can handle it by itself. The bow's model must have a slide.
        bowString.Add(design.Model.Slide!);
        // The item must name its own ammunition, which is what the usage counter counts. Speed and
        // range are pairs from half to full: a speed of 40 gives 20 to 40.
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

        FrontEnd.Current.Fittings.AddToBow(new BowParts(bow, design, model, bowString));
    }

    public static T Weapon<T>(SceneObject root, Item item, SceneObject model, TrainingCategory training, TrainingTabData table, T weapon)
        where T : WeaponBehavior
    {
        // Only the mask of a MeleeBehavior leaves out vehicles.
        weapon.damageIgnoreMask = weapon is MeleeBehavior ? Targets | ItemParts.Ground : TargetsAndCover;
        weapon.damageController = root.Add(new DamageController { trainingData = table, categories = [training] });
        var skins = root.Add(new WeaponSkinsController { skins = WeaponPaints.All });
        // The equipper and the skins controller refer to each other, so the controller is made
        // first and gets its link here.
        weapon.weaponSkinsEquipper = skins.weaponSkinsEquipper = root.Add(new WeaponSkinsEquipper
        {
            modelRoot = model, weapon = weapon, weaponSkinsController = skins,
        });
        // Comes last: this adds the weapon to the root, by which time its fields are filled in.
        return ItemParts.Carried(root, item, model, weapon);
    }

    /// <summary>What it takes to kill a player, in hits or in seconds: each step of rarity takes a tenth off.</summary>
    public static List<T> ToKill<T>(float common, Func<RarityType, float, T> entry) =>
    [
        .. Enum.GetValues<RarityType>()
            .Where(rarity => rarity != RarityType.Undefined)
            .Select(rarity => entry(rarity, common * (1 - 0.1f * (int)rarity))),
    ];
}
