namespace Verdane.Game.Items;

/// <summary>
/// A piece of equipment that changes the player for as long as it is worn. It shares its id with an item of the catalogue.
/// </summary>
public sealed class ImprovementData : DataAsset, IIdentifiable, IItemValue, IListItemDisplayable
{
    internal int itemId = -1;
    internal string itemNameLocalizationKey = "";
    internal string itemDescriptionLocalizationKey = "";
    internal Sprite? image;
    internal Sprite? icon;
    internal int levelRequirement;
    internal Tier itemTier;
    internal int valueInGold;
    internal List<ImprovementEffect> effects = [];

    public int Id => itemId;

    public IdType IdType => IdType.Improvement;

    /// <summary>The rarity that counts is that of the owned record.</summary>
    public RarityType Rarity => RarityType.Common;

    public int Value => valueInGold;

    public Tier Tier => itemTier;

    public int LevelRequirement => levelRequirement;

    public List<ImprovementEffect> Effects => effects;

    public string GetName() => LocalizationController.Text(itemNameLocalizationKey);

    public string GetDescription() => LocalizationController.Text(itemDescriptionLocalizationKey);

    public string GetLoreDescription() => GetDescription();

    public Sprite? GetImage() => image;

    public Sprite? GetIcon() => icon;

    public float GetEffectValue(ImprovementEffect effect, RarityType rarity) =>
        effects.Contains(effect) ? effect.Value * effect.RarityUpgrades[Math.Max(0, (int)rarity)] : 0;

    public int CompareTo(IListItemDisplayable? other) => IListItemDisplayable.Compare(this, other);
}
