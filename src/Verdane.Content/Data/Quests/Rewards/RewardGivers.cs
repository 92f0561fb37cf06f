/*
 * Holds the reward givers that quests and daily rewards refer to, with their names, icons and text
 * keys filled in by Describe. The currencies and experience are made when the class is
 * initialized, Parts and Schematic when they are first read, and each of these is then one shared
 * object.
 */
namespace Verdane.Content.Data;

/// <summary>The givers that quests pay with. They are shared, so copy one before changing its amount.</summary>
public static class RewardGivers
{
    public static readonly CurrencyBasicGiver Gold = Describe(new CurrencyBasicGiver(), nameof(Gold), Icons.Coin.In(Theme.Gold));
    public static readonly CurrencyPremiumGiver Gems = Describe(new CurrencyPremiumGiver(), nameof(Gems), Icons.Gem.In(Theme.Premium));
    public static readonly ExpRewardGiver Experience = Describe(new ExpRewardGiver(), nameof(Experience), Icons.Star.In(Theme.Experience));

    public static ItemPieceGiver Parts => field ??= Describe(
        new ItemPieceGiver { items = [GameItems.Gears, GameItems.Spring, GameItems.Electronics, GameItems.SteelIngot] },
        nameof(Parts),
        Icons.Anvil);

    /// <summary>
    /// Takes its rarity from the pistol schematic, so changing that item's rarity changes what this
    /// giver is set to hand out.
    /// </summary>
    public static RandomSchematicRewardGiver Schematic => field ??= Describe(
        new RandomSchematicRewardGiver { itemsCollection = GameItems.Catalogue, rarity = GameItems.PistolSchematic.Rarity },
        nameof(Schematic),
        Icons.Book);

    /// <summary>
    /// Makes a new giver at each call, unlike the shared ones above, and takes its asset name from
    /// the item.
    /// </summary>
    public static ItemRewardGiver Item(Item item) => new() { AssetName = item.AssetName, item = item, amount = 1 };

    /// <summary>
    /// The name becomes part of the text keys: Gold gives Reward_Gold and Reward_Gold_Amount.
    /// </summary>
    private static T Describe<T>(T giver, string name, Sprite icon) where T : RewardGiver
    {
        giver.AssetName = name;
        giver.icon = giver.image = icon;
        giver.nameLocalizationKey = $"Reward_{name}";
        giver.descriptionLocalizationKey = $"Reward_{name}_Amount";
        return giver;
    }
}
