/*
 * Builds the list of timed bonuses with their prices, durations and weights, and derives a
 * description for each from its type.
 */
namespace Verdane.Content.Data;

/// <summary>The timed bonuses that the player is offered now and then.</summary>
public static class BonusOffers
{
    /// <summary>
    /// The weights total 16, so an ammo offer, at 1, has one chance in 16, and experience has
    /// three.
    /// </summary>
    public static readonly PlayerBonusesDataList All = Offers(
        Offer(BonusType.Exp, Icons.Star, adds: 1, seconds: 240, gems: 5, weight: 3),
        Offer(BonusType.Coins, Icons.Coin, adds: 1, seconds: 240, gems: 5, weight: 3),
        Offer(BonusType.Damage, Icons.Sword, adds: 0.5f, seconds: 180, gems: 4, weight: 3),
        Offer(BonusType.Loot, Icons.Chest, adds: 1, seconds: 180, gems: 6, weight: 2),
        Offer(BonusType.Ammo, Icons.Ammo, adds: 1, seconds: 240, gems: 3, weight: 1),
        Offer(BonusType.Movement, Icons.Run, adds: 0.25f, seconds: 180, gems: 3, weight: 2),
        Offer(BonusType.HealthRegeneration, Icons.Health, adds: 2, seconds: 240, gems: 3, weight: 2));

    /// <summary>
    /// The description's key is made from the enum name, so BonusType.Exp gives Bonus_Exp, and
    /// renaming a member changes its key.
    /// </summary>
    private static PlayerBonusesDataList Offers(params List<PlayerBonus> offers) => new()
    {
        AssetName = "BonusOffers",
        playerBonuses = offers,
        bonusDescriptions = offers.ConvertAll(offer => new BonusDescription(offer.Type, $"Bonus_{offer.Type}")),
    };

    private static PlayerBonus Offer(BonusType type, Sprite icon, float adds, int seconds, int gems, int weight) =>
        new() { type = type, bonusIcon = icon, multiplier = adds, duration = seconds, premiumCurrencyPrice = gems, weight = weight };
}
