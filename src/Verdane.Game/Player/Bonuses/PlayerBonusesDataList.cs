/*
 * Holds the bonuses with their weights, texts and waiting times for LastPlayerBonusManager, which
 * draws an index from the weights and fetches the bonus and its description here.
 */
namespace Verdane.Game.Player;

/// <summary>The bonuses on offer, and how often one comes.</summary>
public sealed class PlayerBonusesDataList : DataAsset
{
    internal List<PlayerBonus> playerBonuses = [];
    internal List<BonusDescription> bonusDescriptions = [];
    internal int intervalBetweenBonuses = 300;
    internal int firstBonusTime = 90;

    public int FirstBonusTime => firstBonusTime;

    public int IntervalBetweenBonuses => intervalBetweenBonuses;

    /// <summary>Makes up for descriptions that were left out.</summary>
    public void Initialize()
    {
        // Only an entirely empty list is filled, so repeated calls change nothing. A partly filled
        // list keeps its gaps, and GetBonusDescription returns null for those types.
        if (bonusDescriptions.Count == 0)
            bonusDescriptions.AddRange(Enum.GetValues<BonusType>().Select(type => new BonusDescription(type)));
    }

    /// <summary>
    /// One weight per bonus in the same order, because the position drawn is passed to
    /// GetBonusAtIndex.
    /// </summary>
    public List<int> GetBonusesWeightsList() => playerBonuses.ConvertAll(bonus => bonus.weight);

    public PlayerBonus? GetBonusAtIndex(int index)
    {
        if (index >= 0 && index < playerBonuses.Count)
            return playerBonuses[index];
        Log.Error($"GetRandomBonus index out of range [{index}]", this);
        return null;
    }

    public string? GetBonusDescription(BonusType type)
    {
        Initialize();
        return bonusDescriptions.Find(entry => entry.bonusType == type)?.Description;
    }
}
