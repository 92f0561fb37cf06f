/*
 * Queries the player's position, then chooses between one list of the top and a pair of lists, the
 * top and the player's surroundings. All loading happens in Setup, which must have the position
 * before it can choose.
 */
namespace Verdane.Game.UI;

/// <summary>The ranking: the best players, and those around the player if they are further down.</summary>
public sealed class RankingManager : MenuViewBase
{
    [Wired] internal RankingController rankingControllerTop;
    [Wired] internal RankingController rankingControllerSurround;
    [Wired] internal RankingController rankingControllerTopOnly;
    internal int topOnlyNumbOfEntries = 10;

    /// <summary>From the last query; -1 if it gave none.</summary>
    public static int PositionInRanking { get; private set; } = -1;

    public override MenuViewType Type => MenuViewType.Ranking;

    public static async Task UpdatePositionInRanking()
    {
        // The limit is applied before the cast, so a huge position becomes int.MaxValue instead of
        // wrapping round.
        PositionInRanking = (int)Math.Min(await CloudDatabase.Instance.GetUserPositionInRanking() ?? -1, int.MaxValue);
        // A query without a position leaves the rank last saved as it was.
        if (PositionInRanking > 0)
            PlayerSaveController.CurrentPlayerSave.LastRankPosition = PositionInRanking;
    }

    public override async void Setup()
    {
        await UpdatePositionInRanking();
        if (!this.Exists())
            return;

        // A player without a position has -1, which also counts as near the top, so the
        // surroundings are not queried for them.
        var isNearTop = PositionInRanking <= topOnlyNumbOfEntries;
        rankingControllerTopOnly.Object.SetActive(isNearTop);
        rankingControllerTop.Object.SetActive(!isNearTop);
        rankingControllerSurround.Object.SetActive(!isNearTop);
        if (isNearTop)
            await rankingControllerTopOnly.ShowRankingTop();
        else
            await Task.WhenAll(rankingControllerTop.ShowRankingTop(), rankingControllerSurround.ShowRankingAroundUser(PositionInRanking));
    }

    public override void ShowView(IMenuViewData? data)
    {
    }
}
