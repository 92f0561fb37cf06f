namespace Verdane.Game.Player;

/// <summary>Hunger, thirst or poisoning: a value from 0 to 1 that falls by itself, and is stored and announced in whole percent.</summary>
public sealed class PlayerNeedController : Component, IPlayerStat
{
    private const float TickJitter = 0.1f;
    private const float Drained = 0.01f;

    internal PlayerStatType statType;

    /// <summary>Seconds after the last change before the value starts to fall.</summary>
    internal float timeToEnableDecreasing;

    internal float timeToFullDecrease;
    internal float tickRate;
    [Wired] internal GameModeDependant<float> satiationAfterDeath;

    private float satiation;
    private FrequencyTimeChecker? needChangeFrequency;
    private float needDecreaseTimer;
    private bool belongsToLocalPlayer;

    /// <summary>Carries the new whole percent minus the old one.</summary>
    public event Action<float>? OnSatiationChanged;

    public event Action<float>? OnSatiationWarning;

    public event Action? OnInitialize;

    public event Action? OnDisabled;

    public float DecreaseMultiplier { get; set; } = 1;

    public PlayerStatType StatType => statType;

    public float MaxValue => 1;

    public float Value
    {
        get => satiation;
        private set
        {
            var before = GetPercentage(satiation);
            satiation = Scalar.Clamp01(value);
            Announce(GetPercentage(satiation) - before);
        }
    }

    public static int GetPercentage(float value) => Scalar.Ceiling(value * 100);

    public static BonusType GetBonusByStatType(PlayerStatType type) => type switch
    {
        PlayerStatType.Hunger => BonusType.HungerDecrease,
        PlayerStatType.Thirst => BonusType.ThirstDecrease,
        PlayerStatType.Poisoning => BonusType.PoisonsDurationDecrease,
        _ => BonusType.Exp,
    };

    public static PlayerStatType GetStatByBonusType(BonusType type) => type switch
    {
        BonusType.HungerDecrease => PlayerStatType.Hunger,
        BonusType.ThirstDecrease => PlayerStatType.Thirst,
        BonusType.PoisonsDurationDecrease => PlayerStatType.Poisoning,
        _ => PlayerStatType.Health,
    };

    /// <summary>Skills slow hunger and thirst, but make poison wear off faster.</summary>
    public static int GetBonusMultiplierType(BonusType type) => type == BonusType.PoisonsDurationDecrease ? -1 : 1;

    public void Initialize()
    {
        Enabled = true;
        belongsToLocalPlayer = true;
        Value = PlayerSaveController.CurrentPlayerSave.PlayerNeeds[statType];
        UpdateMultiplier(GetBonusByStatType(statType));
        SkillsBonusesController.Instance.OnBonusValueChange += UpdateMultiplier;
        OnInitialize?.Invoke();
    }

    public void Disable()
    {
        belongsToLocalPlayer = false;
        SkillsBonusesController.Current?.OnBonusValueChange -= UpdateMultiplier;
        OnDisabled?.Invoke();
        Enabled = false;
    }

    public void Change(float delta) => Restart(Value + delta);

    public void SatiateFully() => Restart(1);

    public void DesatiateFully() => Restart(Drained);

    /// <summary>
    /// Announced as a fall to nothing and a rise from there. Both find the new value, as nobody is to be warned of a hunger that they never had.
    /// </summary>
    public void SetNeedAfterDeath()
    {
        var before = GetPercentage(satiation);
        (satiation, needDecreaseTimer) = (satiationAfterDeath.CharacterValue, 0);
        Announce(-before);
        Announce(GetPercentage(satiation));
    }

    public void InvokeWarning() => OnSatiationWarning?.Invoke(Value);

    public void UpdateMultiplier(BonusType type)
    {
        if (GetStatByBonusType(type) == statType)
            DecreaseMultiplier = 1 - SkillsBonusesController.Instance.GetBonus(type) * GetBonusMultiplierType(type);
    }

    protected override void OnFrame()
    {
        if (GlobalSettings.disablePlayerNeeds)
            return;

        needDecreaseTimer += Time.Delta;
        needChangeFrequency ??= new FrequencyTimeChecker(tickRate, TickJitter);
        if (needDecreaseTimer >= timeToEnableDecreasing && needChangeFrequency.CanProcess && Value > 0)
            Value -= tickRate / timeToFullDecrease * DecreaseMultiplier;
    }

    /// <param name="change">In whole percent.</param>
    private void Announce(int change)
    {
        if (change == 0)
            return;
        if (belongsToLocalPlayer)
            PlayerSaveController.CurrentPlayerSave.PlayerNeeds[statType] = satiation;
        OnSatiationChanged?.Invoke(change);
    }

    private void Restart(float value)
    {
        needDecreaseTimer = 0;
        Value = value;
    }
}
