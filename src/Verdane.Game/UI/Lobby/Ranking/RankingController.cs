/*
 * Loads ranking rows from the cloud and spreads them over the row components found below this
 * object. Both queries end in Fill, which reverses the rows, numbers them from a given first
 * position, hides the spare components and swaps the spinning loading circle for the panel.
 */
namespace Verdane.Game.UI;

/// <summary>One list of the ranking. The cloud gives the rows with the best one last.</summary>
public sealed class RankingController : Component
{
    /// <summary>Starts hidden, and appears when it is filled.</summary>
    [Wired] internal SceneObject rankingPanel;

    [Wired] internal Image loadingCircle;
    internal SceneObject? emptyNote;
    internal float rotationSpeed = 90;

    /// <summary>
    /// Looked up once on first use. Inactive rows are included, since rows hidden by an earlier
    /// fill must be found too.
    /// </summary>
    private List<RankingEntry> RankingEntries => field ??= Object.GetAllInChildren<RankingEntry>(includeInactive: true);

    public async Task ShowRankingTop() => Fill(await CloudDatabase.Instance.GetTopRanking(RankingEntries.Count), firstPosition: 1);

    public async Task ShowRankingAroundUser(long? positionInRanking)
    {
        // Rows to ask for on each side of the player: 11 components leave room for 5 above and 5
        // below.
        var reach = (RankingEntries.Count - 1) / 2;
        var rows = await CloudDatabase.Instance.GetRankingAroundPlayer(reach, reach);
        var own = rows.FindIndex(row => row.Nickname == PlayerSaveController.Nickname);
        // Rows after the player's own are better placed. With 11 rows, the player at index 5 and
        // position 40, there are 5 better ones, so the list starts at 35. Without the player's row
        // or a position the numbering cannot be worked out, and the list is shown as empty.
        if (own >= 0 && positionInRanking is { } position)
            Fill(rows, firstPosition: (int)position - (rows.Count - 1 - own));
        else
            Fill([], firstPosition: 1);
    }

    public void DisableRankingEntries(int min, int maxExcluded) => RankingEntries[min..maxExcluded].ForEach(entry => entry.DisableEntry());

    protected override void OnFrame()
    {
        if (loadingCircle.Enabled)
            loadingCircle.Transform.Turn(new Vector3(0, 0, -rotationSpeed * Time.Delta));
    }

    private void Fill(List<(string Nickname, float Value)> rows, int firstPosition)
    {
        // The fill runs after an await, during which this component may have been destroyed.
        if (!this.Exists())
            return;

        var count = Math.Min(rows.Count, RankingEntries.Count);
        for (var index = 0; index < count; index++)
        {
            var (nickname, value) = rows[^(index + 1)];
            RankingEntries[index].DisplayRank(firstPosition + index, nickname, value);
        }

        DisableRankingEntries(count, RankingEntries.Count);
        emptyNote?.SetActive(count == 0);
        rankingPanel.SetActive(true);
        loadingCircle.Enabled = false;
    }
}
