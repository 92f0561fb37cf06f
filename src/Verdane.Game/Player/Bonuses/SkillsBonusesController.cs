namespace Verdane.Game.Player;

/// <summary>The values that skills set and that damage, stamina, needs, shops and crafting read.</summary>
public sealed class SkillsBonusesController : SceneSingleton<SkillsBonusesController>
{
    public const float defaultBonusValue = 1;

    /// <summary>Every bonus that is added, and not multiplied by, must be listed here with 0.</summary>
    internal GameModeDependant<List<(float defaultValue, BonusType bonusType)>>? skillBonusesDefaultValues;

    private readonly Dictionary<BonusType, float> bonusValues = [];

    public event Action<BonusType>? OnBonusValueChange;

    public float GetBonus(BonusType type) => bonusValues[type];

    public void SetBonus(BonusType type, float value)
    {
        bonusValues[type] = value;
        OnBonusValueChange?.Invoke(type);
    }

    public float GetBonusDefaultValue(BonusType type) => (skillBonusesDefaultValues?.CharacterValue ?? [])
        .Where(entry => entry.bonusType == type)
        .Select(entry => entry.defaultValue)
        .FirstOrDefault(defaultBonusValue);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var type in Enum.GetValues<BonusType>())
            bonusValues[type] = GetBonusDefaultValue(type);
    }
}
