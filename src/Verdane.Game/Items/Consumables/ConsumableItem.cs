namespace Verdane.Game.Items;

/// <summary>What an item does when it is used from the second use button, without being taken in hand.</summary>
public abstract class ConsumableItem : DataAsset, IConsumableItem
{
    internal float boostStrength;
    internal int durationInSeconds;

    /// <summary>A format: {0} is the strength in percent, {1} the duration.</summary>
    internal string localizationDescription = "";

    internal string localizationTitle = "";

    public enum ConsumableType
    {
        AdrenalineKit = 0,
        MedicineKit = 1,
        HealthRegenKit = 2,
        MovementKit = 3,
        ArmorKit = 4,
        Meal = 5,
    }

    public abstract ConsumableType ItemConsumableType { get; }

    public BuffType Type => BuffType.None;

    public float Boost => boostStrength;

    public int Duration => durationInSeconds;

    public string LocalizationKey_Description => localizationDescription;

    public string LocalizationKey_Title => localizationTitle;

    public abstract bool Use(SceneObject target, ItemEffectsData? effects);

    /// <summary>Bonuses of kits are cumulative: two of a kind run side by side.</summary>
    protected bool StartBonus(BonusType type, float multiplier)
    {
        PlayerBonusesController.Instance.AddBonus(new ConsumableItemBonus(type, multiplier, durationInSeconds));
        return true;
    }
}
