namespace Verdane.Game.Items;

/// <summary>One lasting effect of an improvement: a base strength, and a factor on it for each rarity.</summary>
public sealed class ImprovementEffect
{
    internal string nameLocalizationKey = "";
    internal BuffType type;
    internal float value;
    internal List<float> rarityUpgrades = [];

    public string NameLocalizationKey => nameLocalizationKey;

    public BuffType Type => type;

    public float Value => value;

    public List<float> RarityUpgrades => rarityUpgrades;
}
