/*
 * Adds a label to the inherited icons: SetRank lights them, then the localized word and the level
 * fill the text.
 */
namespace Verdane.Game.Combat;

/// <summary>Rank icons with the level written beside them.</summary>
public sealed class RankIconWithLevelController : RankIconController
{
    [Wired] internal Label levelText;
    internal string levelLocalizationKey = "";

    public void SetRankAndLevel(int rankValue, int maxRank, int level)
    {
        SetRank(rankValue, maxRank);
        levelText.Text = $"{LocalizationController.Text(levelLocalizationKey)} {level}";
    }
}
