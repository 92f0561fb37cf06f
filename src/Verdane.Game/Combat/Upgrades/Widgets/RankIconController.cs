namespace Verdane.Game.Combat;

/// <summary>One icon for each rank that a weapon can reach, lit as far as it has. The layout around them centres those in use.</summary>
public class RankIconController : Component
{
    public const int MostRanks = 4;

    internal List<Image> rank = [];
    internal Color activeRankColor = Color.White;
    internal Color inactiveRankColor = Color.Gray;

    public void SetRank(int rankValue, int maxRank = MostRanks)
    {
        if (rank.Count < maxRank)
            Log.Error("There's not enough ranks in list!");

        foreach (var (index, icon) in rank.Index())
        {
            icon.Object.SetActive(index < maxRank);
            icon.Color = index < rankValue ? activeRankColor : inactiveRankColor;
        }
    }
}
