namespace Verdane.Game.Items;

/// <summary>What food, medicine or a kit does to the one who takes it, from the hand or straight from the backpack.</summary>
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

    public virtual bool IsOfUse(SceneObject consumer) => true;

    /// <summary>Whether somebody who just holds the button down means another one. A kit is too dear for that.</summary>
    public virtual bool IsTakenInARow(SceneObject consumer) => false;

    /// <summary>The effect of one use, needed or not.</summary>
    public abstract void Apply(SceneObject consumer);

    public virtual bool Use(SceneObject target, ItemEffectsData? effects)
    {
        if (!IsOfUse(target))
            return false;
        Apply(target);
        return true;
    }
}
