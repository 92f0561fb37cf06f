namespace Verdane.Game.Player;

/// <summary>A player's health. Its owner takes the maximum from the character, shares both values and keeps the save up to date.</summary>
public sealed partial class PlayerHealth : Health, IPlayerStat
{
    internal float immortalityTime;
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    internal ImprovementController? improvementController;
    [Wired] internal HealthIncreaser trainingHealthIncreaser;
    internal float lowHPThreshold = 0.25f;
    [Wired] internal GameModeDependant<float> hpPercentAfterDeath;
    [Wired] internal PlayerModelsController playerModelsController;

    private Routine? immortalityTimer;

    /// <summary>The stored hit points, from loading until improvements and training have raised the maximum.</summary>
    private int? hpToRestore;
    private bool wasLow;

    // Kept apart from the base rate, which is set anew whenever the maximum changes.
    private float regenFromStat;
    private float regenFromBuffs;
    private float regenFactor = 1;

    public event Action<bool>? OnLowHPChanged;

    public override int MaxHp
    {
        get => maxHp;
        set
        {
            if (HasAuthority)
                MaxHpNetworked = value;
            base.MaxHp = value;
        }
    }

    public override int Hp
    {
        get => hp;
        set
        {
            if (value != hp && HasAuthority)
            {
                HpNetworked = value;

                // Whoever leaves before the respawn comes back as it would have left them.
                PlayerSaveController.CurrentPlayerSave.PlayerCurrentHp = value > 0 ? value : HpAfterDeath;
            }

            base.Hp = value;

            if (wasLow == IsLowHp)
                return;
            wasLow = IsLowHp;
            OnLowHPChanged?.Invoke(wasLow);
        }
    }

    /// <summary>As long as a film is on, no other protection that ends takes it away.</summary>
    public override bool IsImmortal
    {
        get => IsSpawned && PlayerCustomPropertiesController.GetProperties(Authority) is { IsImortal: true };
        set
        {
            if (HasAuthority)
                PlayerCustomPropertiesController.GetLocalProperties().IsImortal = value || HUDManager.Current is { IsFilmOn: true };
        }
    }

    public override float RegenPerSecond => (regenPerSec + regenFromStat + regenFromBuffs) * regenFactor;

    public override float HealthRegenMultiplier => PlayerBonusesController.Current?.BonusMultiplier(BonusType.HealthRegeneration) ?? 1;

    public float HpRatio => (float)Hp / MaxHp;

    public bool IsLowHp => lowHPThreshold >= HpRatio;

    public PlayerStatType StatType => PlayerStatType.Health;

    public float Value => Hp;

    public float MaxValue => MaxHp;

    protected override bool SyncsOwnValues => true;

    [Synced(OnChange = nameof(TakeNetworkedValues))]
    private partial int MaxHpNetworked { get; set; }

    [Synced(OnChange = nameof(TakeNetworkedValues))]
    private partial int HpNetworked { get; set; }

    private int HpAfterDeath => Scalar.Round(MaxHp * hpPercentAfterDeath.CharacterValue);

    private bool CanHeal => IsAlive && !deathCalled;

    public void SetImmortality(bool state) => IsImmortal = state;

    /// <summary>Protects the player for a while: by default, as long as after a respawn.</summary>
    public void GiveImmortality(float? timeToDisableImmortality = null)
    {
        if (IsInSaveZone)
            return;

        var seconds = timeToDisableImmortality ?? immortalityTime;
        immortalityTimer?.Stop();
        IsImmortal = seconds > 0;
        if (seconds > 0)
            immortalityTimer = StartRoutine(EndImmortalityAfter(seconds));
    }

    public void Heal()
    {
        if (CanHeal)
            Hp = MaxHp;
    }

    /// <param name="percent">A share of the maximum.</param>
    public void Change(float percent)
    {
        if (CanHeal)
            ChangeHpBy(MaxHp * percent);
    }

    /// <summary>Heals until no more than the given share of the maximum is missing.</summary>
    public void ApplyHealthChange(float value)
    {
        if (CanHeal && value is > 0 and < 1)
            Hp = Math.Max(Hp, Scalar.Ceiling(MaxHp * (1 - value)));
    }

    /// <summary>A player who was at full health stays so.</summary>
    public void ChangeMaxHp(int maxHp)
    {
        var kept = Hp == MaxHp ? maxHp : Math.Min(Hp, maxHp);
        RpcSyncMaxHealth(maxHp);
        Hp = kept;
    }

    public void ChangeMaxHpByValue(int value) => ChangeMaxHp(MaxHp + value);

    public void ChangeMaxHpByPercentage(float percent) => ChangeMaxHp(Scalar.Round(MaxHp * percent));

    public void ChangeHpRegenByValue(float value) => regenFromBuffs += value;

    public void ChangeHpRegenByPercentage(float percent) => regenFactor *= percent;

    public int GetStatValue(SkillPointType skill) =>
        PlayerSaveController.CurrentPlayerSave.Skills.GetTotalStatValue(upgradeStrategy, skill);

    public void LoadFromSave()
    {
        hpToRestore = PlayerSaveController.CurrentPlayerSave.PlayerCurrentHp;
        SetHealthFromSave();
        regenFromStat = GetRegenFromStat();
    }

    public void SetHealthFromSave()
    {
        var saved = PlayerSaveController.CurrentPlayerSave.PlayerCurrentHp;
        RpcSyncMaxHealth(GetStatValue(SkillPointType.MaxHp));

        // Experience can still come in after a death, and must not bring the player back.
        if (!deathCalled)
            ChangeHealth(saved > 0 && saved <= MaxHp ? saved : MaxHp);
    }

    /// <summary>Works the maximum out anew. Only a player who was at full health is so afterwards.</summary>
    public void UpdateFromSaveMaxHp()
    {
        var kept = hpToRestore ?? (Hp == MaxHp ? int.MaxValue : Hp);
        hpToRestore = null;
        SetHealthFromSave();
        improvementController?.RefreshImprovementsBuff(BuffType.IncreaseMaxHpPercent);
        improvementController?.RefreshImprovementsBuff(BuffType.IncreaseMaxHpFlat);
        trainingHealthIncreaser.ApplyMaxHpIncrease();
        if (CanHeal && kept > 0)
            Hp = Math.Min(kept, MaxHp);
    }

    public void UpdateMaxHpAfterTraining(TrainingCategory training)
    {
        if (training == TrainingCategory.endurance)
            UpdateFromSaveMaxHp();
    }

    public void UpdateFromSaveHpRegen()
    {
        regenFromStat = GetRegenFromStat();
        regenFromBuffs = 0;
        regenFactor = 1;
        improvementController?.RefreshImprovementsBuff(BuffType.HpRegenFlat);
        improvementController?.RefreshImprovementsBuff(BuffType.HpRegenPercent);
    }

    public void UpdateDamageController() => damageModifierController = playerModelsController.ActiveDamageModifierController;

    public override void ResetObject()
    {
        base.ResetObject();
        if (HasAuthority)
            ChangeHealth(HpAfterDeath);
        else
            TakeNetworkedValuesOnceAlive();
        GiveImmortality();
    }

    public override bool CheckHeadshot(DamageInfo damageInfo) =>
        damageInfo.collider is { } struck && struck.Transform == playerModelsController.ActiveModel.HeadHitbox;

    protected override void OnEnable()
    {
        base.OnEnable();
        wasLow = false;
    }

    protected override void OnSpawned()
    {
        if (HasAuthority)
            (MaxHpNetworked, HpNetworked) = (maxHp, hp);
    }

    private float GetRegenFromStat() =>
        upgradeStrategy.CalculateCurrStatsValue(PlayerSaveController.CurrentPlayerSave.Skills.HpRegen, SkillPointType.HpRegen);

    private void TakeNetworkedValues()
    {
        if (MaxHp != MaxHpNetworked)
            MaxHp = MaxHpNetworked;
        Hp = HpNetworked;
    }

    /// <summary>The owner's value after a respawn may have arrived ahead of the reset.</summary>
    private void TakeNetworkedValuesOnceAlive()
    {
        if (IsSpawned && HpNetworked > 0)
            TakeNetworkedValues();
    }

    private IEnumerator<Wait> EndImmortalityAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        IsImmortal = IsInSaveZone;
    }
}
