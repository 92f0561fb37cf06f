/*
 * Holds the points put into three stats, the points still unspent, and a dictionary of skill tiers
 * that is stored as a list. IncreaseAvailablePoints brings points in; UseSkillPoint raises a stat
 * and then takes one point through SpendSkillPoint. Assigning a property directly raises no event,
 * so a caller that does so must call RefreshSkillPoints if listeners are to hear of it.
 */
namespace Verdane.Game.Save;

/// <summary>A character's skill points and the tiers of the skills learnt.</summary>
public sealed class PlayerSkills
{
    private Dictionary<PlayerSkillType, int> tiers = [];

    public event Action? OnMaxHpPointsChanged;

    public event Action? OnHpRegenPointsChanged;

    public event Action<int>? OnSkillPointsGain;

    public event Action? OnSkillPointSpend;

    [Stored("maxHp", Boxed = true)] public int MaxHp { get; set; }
    [Stored("hpRegen", Boxed = true)] public int HpRegen { get; set; }
    [Stored("movementSpeed", Boxed = true)] public int MovementSpeed { get; set; }
    [Stored("availablePoints", Boxed = true)] public int AvailablePoints { get; set; }

    /// <summary>Points gained that the player has not been told of.</summary>
    [Stored("skillPointsToNotify")] public int SkillPointsToNotify { get; set; }

    [Stored("availableRespecs", Boxed = true)] private int AvailableRespecs { get; set; }

    [Stored("playerSkills")]
    private List<PlayerSkillSaveData> StoredSkills
    {
        get => [.. tiers.Select(skill => new PlayerSkillSaveData { Type = skill.Key, Tier = skill.Value })];
        // The first entry of each skill type wins, since a repeated key would make ToDictionary
        // throw.
        set => tiers = value.DistinctBy(skill => skill.Type).ToDictionary(skill => skill.Type, skill => skill.Tier);
    }

    /// <summary>The tier of a skill; 0 while it is not learnt.</summary>
    public int this[PlayerSkillType type]
    {
        get => tiers.GetValueOrDefault(type);
        set => tiers[type] = value;
    }

    public void UnlockSkill(PlayerSkillType skillType, int tier) => this[skillType] = tier;

    /// <summary>
    /// A tier can be set to 0, so the entries are counted by tier and not by the size of the
    /// dictionary.
    /// </summary>
    public int GetSkillsAmount() => tiers.Values.Count(tier => tier > 0);

    public int GetSkillLevel(SkillPointType type)
    {
        if (type is < SkillPointType.MaxHp or > SkillPointType.MovementSpeed)
            Log.Error("Skill not implemented");

        return type switch
        {
            SkillPointType.MovementSpeed => MovementSpeed,
            SkillPointType.HpRegen => HpRegen,
            _ => MaxHp,
        };
    }

    /// <summary>
    /// The cast drops any fraction: 12.9 becomes 12.
    /// </summary>
    public int GetTotalStatValue(PlayerStatUpgradeStrategy upgradeStrategy, SkillPointType type) =>
        (int)upgradeStrategy.CalculateCurrStatsValue(GetSkillLevel(type), type);

    /// <summary>
    /// Takes the point without checking that there is one. UseSkillPoint checks first; another
    /// caller has to do the same, or 0 becomes -1.
    /// </summary>
    public void SpendSkillPoint()
    {
        AvailablePoints--;
        OnSkillPointSpend?.Invoke();
    }

    /// <summary>Spends a point on a stat, if there is a point to spend.</summary>
    public bool UseSkillPoint(SkillPointType type)
    {
        // An undefined type would match no case in RaiseStat and still cost a point, so it is
        // turned away here.
        if (AvailablePoints < 1 || !Enum.IsDefined(type))
            return false;

        try
        {
            RaiseStat(type);
        }
        catch (Exception exception)
        {
            // The stat has been raised by now, so a listener's fault must not make it free.
            Log.Exception(exception);
        }

        SpendSkillPoint();
        return true;
    }

    public void IncreaseAvailablePoints() => IncreaseAvailablePoints(ProjectPredefinedValuesController.Instance.Data.skillPointsPerLevel);

    public void IncreaseAvailablePoints(int amount)
    {
        // Both totals change before any event is raised, so listeners see the new numbers. With 2
        // points left, a gain of 3 leaves 5 available and adds 3 to those not yet notified.
        AvailablePoints += amount;
        SkillPointsToNotify += amount;
        RefreshSkillPoints();
        OnSkillPointsGain?.Invoke(amount);
    }

    public void RefreshSkillPoints()
    {
        OnMaxHpPointsChanged?.Invoke();
        OnHpRegenPointsChanged?.Invoke();
    }

    public void ResetSkillPoints()
    {
        // Only unspent points are dropped; the raised stats stay as they are.
        AvailablePoints = 0;
        OnSkillPointSpend?.Invoke();
    }

    public void SetSkill(int maxHp, int hpRegen, int movementSpeed)
    {
        (MaxHp, HpRegen, MovementSpeed) = (maxHp, hpRegen, movementSpeed);
        RefreshSkillPoints();
    }

    /// <summary>
    /// Increments before raising the event, so the stat is already raised if a listener throws,
    /// which UseSkillPoint relies on when it charges the point anyway.
    /// </summary>
    private void RaiseStat(SkillPointType type)
    {
        switch (type)
        {
            case SkillPointType.MaxHp:
                MaxHp++;
                OnMaxHpPointsChanged?.Invoke();
                break;
            case SkillPointType.HpRegen:
                HpRegen++;
                OnHpRegenPointsChanged?.Invoke();
                break;
            case SkillPointType.MovementSpeed:
                MovementSpeed++;
                break;
        }
    }

    private sealed class PlayerSkillSaveData
    {
        [Stored("type")] public PlayerSkillType Type { get; init; }
        [Stored("tier")] public int Tier { get; init; }
    }
}
