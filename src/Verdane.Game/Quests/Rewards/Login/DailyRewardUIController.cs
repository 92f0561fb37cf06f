/*
 * Initialize opens the window, creates the missing cells and fills them for the current day. The
 * claim callback is set separately, and after opening, because disabling the window clears it. A
 * claim runs the callback once, swaps the claim button for the close button and marks today's
 * cell.
 */
namespace Verdane.Game.Quests;

/// <summary>The strip of login rewards: today's row and the next, with the final reward always in the last cell.</summary>
public sealed class DailyRewardUIController : Component
{
    [Wired] internal DailyRewardCell rewardPrefab;
    [Wired] internal SceneObject rewardsParent;
    [Wired] internal SceneObject rewardArrow;
    [Wired] internal Button claimButton;
    [Wired] internal Button closeButton;
    internal int numberOfCells = 14;
    internal int cellsInRow = 7;

    private readonly List<DailyRewardCell> rewardCells = [];
    private DailyRewardCell? currentDayCell;
    private Action? onClaimButtonCallback;

    public void Initialize(int currentDay, List<ItemWithAmount> monthlyRewards)
    {
        Object.SetActive(true);
        // Only tops up, so initializing an open window reuses its cells.
        while (rewardCells.Count < numberOfCells)
            rewardCells.Add(rewardPrefab.Instantiate(rewardsParent));

        SetCells(currentDay, monthlyRewards);
        ChangeButtonState(isReadyToClaim: true);
    }

    public void SetClaimCallback(Action callback) => onClaimButtonCallback = callback;

    public void ChangeButtonState(bool isReadyToClaim)
    {
        claimButton.Object.SetActive(isReadyToClaim);
        closeButton.Object.SetActive(!isReadyToClaim);
    }

    public void OnClaimReward()
    {
        onClaimButtonCallback?.Invoke();
        // Dropped after one call, so a second press does not claim again.
        onClaimButtonCallback = null;
        ChangeButtonState(isReadyToClaim: false);
        currentDayCell?.SetClaimed();
    }

    protected override void OnDisable()
    {
        onClaimButtonCallback = null;
        // Its object is destroyed just below. The next Initialize builds new cells and finds
        // today's again.
        currentDayCell = null;
        rewardCells.ForEach(cell => cell.Object.Destroy());
        rewardCells.Clear();
    }

    private void SetCells(int currentDay, List<ItemWithAmount> rewards)
    {
        // Integer division rounds down to the start of the row: day 9 with 7 per row gives 9 / 7 *
        // 7 = 7.
        var rowStart = currentDay / cellsInRow * cellsInRow;
        // The latest start at which the cells still end on the final reward. The list needs at
        // least as many rewards as there are cells.
        var maxStart = rewards.Count - numberOfCells;
        foreach (var (index, cell) in rewardCells.Index())
        {
            var isLast = index == numberOfCells - 1;
            // With 30 rewards and 14 cells, maxStart is 16. Day 9 shows days 7 to 19 and then 29;
            // day 24 has its row start at 21, is held back to 16, and shows 16 to 29 without a
            // gap.
            var day = isLast ? rewards.Count - 1 : Math.Min(rowStart, maxStart) + index;
            cell.SetData(day == currentDay ? null : day, rewards[day].Item.GetIcon(), rewards[day].Amount, day < currentDay, isLast);
            if (day == currentDay)
                currentDayCell = cell;
        }

        // Days are skipped only when the strip starts before maxStart. The arrow then takes the
        // place of the second-to-last cell, which is hidden.
        var areDaysLeftOut = rowStart < maxStart;
        rewardArrow.SetActive(areDaysLeftOut);
        rewardArrow.SiblingIndex = rewardCells[^2].Object.SiblingIndex;
        rewardCells[^2].Object.SetActive(!areDaysLeftOut);
    }
}
