namespace Verdane.Game.Items;

/// <summary>A held weapon. It owns the one formula that turns a hit into damage.</summary>
public abstract class WeaponBehavior : ItemBehavior
{
    /// <summary>The layers that hits may damage.</summary>
    internal LayerMask damageIgnoreMask = LayerMask.All;

    [Wired] internal DamageController damageController;
    internal IPvpWeaponDamageBalancer? weaponDamageBalancer;
    internal int critDamageMultiplier = 2;

    /// <summary>What the rank and level of the owned copy multiply the damage by.</summary>
    internal float additionalDamageMultiplier = 1;

    public event Action? OnHitDamagable;

    public abstract DamageType DamageType { get; }

    /// <summary>Players are among these layers only in PVP rooms.</summary>
    public LayerMask DamageIgnoreMask => PlayerDamage.Allow(damageIgnoreMask);

    public WeaponData WeaponStats => ItemData.weaponData;

    public float ReloadTime => WeaponStats.ReloadTime;

    public DamageController DamageController => damageController;

    public static float PlayerBonusMultiplier => PlayerBonusesController.Current?.BonusMultiplier(BonusType.Damage) ?? 1;

    public DamageInfo CreateDamage(
        Vector3 hitPoint,
        CastHit? hit = null,
        string? tag = null,
        Vector3? direction = null,
        Collider? collider = null,
        float force = 0,
        bool isHeadshot = false)
    {
        collider ??= hit?.Collider;
        var damage = Scalar.Round(
            additionalDamageMultiplier * WeaponStats.BaseDamage * (PlayerBonusMultiplier + damageController.MultiplierIncrease));
        if (weaponDamageBalancer is not null && tag == TagConverter.GetTag(GameTags.Player))
            damage = weaponDamageBalancer.GetEvaluatedDamage(this, collider, damage);
        var isCritical = TryApplyCriticalDamage(ref damage);

        return new DamageInfo
        {
            damage = damage,
            weakSpotMultiplier = 1 + SkillBonus(BonusType.HeadshotDamageMultiplier),
            from = ItemOwner,
            byItemId = ItemId,
            damageType = DamageType,
            headshot = isHeadshot,
            isCritical = isCritical,
            hitPosition = hitPoint,
            direction = direction,
            forceValue = force,
            hit = hit,
            collider = collider,
        };
    }

    public bool TryApplyCriticalDamage(ref int damage)
    {
        if (Rng.Value() > SkillBonus(BonusType.CriticalChance))
            return false;
        damage *= critDamageMultiplier;
        return true;
    }

    /// <summary>Hands damage to a target and tells whoever shows hits.</summary>
    public void Strike(IDamageable target, DamageInfo damage)
    {
        // Hit boxes share one layer, so the mask alone does not spare the holder or their friends.
        if ((target as Component)?.GetInParents<PlayerController>() is { } player
            && (player == OwnersPlayerController || !PlayerDamage.IsAllowed))
        {
            return;
        }

        target.GiveDamage(damage);
        OnHitDamagable?.Invoke();
    }

    /// <summary>A hit on an arm is a hit on a player too, and only the player's root says that it is one.</summary>
    protected static string? TagOf(IDamageable target) => (target as Component)?.Object.Tag;

    protected override void UpdateValues()
    {
        if (HasItemSaveData)
            additionalDamageMultiplier = WeaponStats.GetUpgradeData(ItemSaveData!).damageUpgrade;
    }

    protected override void OnStart()
    {
        damageController.OnDamageBonusUpdate += UpdateValues;
        PlayerSaveController.ChangedEquipmentSlot += UpdateWeaponSave;
    }

    protected override void OnDestroy() => PlayerSaveController.ChangedEquipmentSlot -= UpdateWeaponSave;

    private static float SkillBonus(BonusType type) => SkillsBonusesController.Current?.GetBonus(type) ?? 0;

    private void UpdateWeaponSave(int slotNr, int pointer, int previousPointer)
    {
        if (HasItemSaveData && ItemSaveData!.Pointer == pointer && PlayerSaveController.GetItemByPointer(pointer) is { } record
            && record.Id == ItemId)
        {
            ItemSaveData = record;
        }
    }
}
