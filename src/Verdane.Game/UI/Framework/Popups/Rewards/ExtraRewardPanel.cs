/*
 * Rebuilds two rows of reward panels and a currency block on each call of DisplayRewards, with the
 * amounts scaled by a multiplier. The first rewardsInRow rewards go to the first row and the rest
 * to the second, which has no limit here.
 */
namespace Verdane.Game.UI;

/// <summary>Two rows of rewards and their currency, all multiplied.</summary>
public sealed class ExtraRewardPanel : Component
{
    internal int rewardsInRow = 2;
    [Wired] internal RewardGiverContainerController firstRow;
    [Wired] internal RewardGiverContainerController secondRow;
    [Wired] internal SceneObject currencyBlock;
    [Wired] internal SceneObject basicCurrencyPanel;
    [Wired] internal SceneObject premiumCurrencyPanel;
    [Wired] internal Label basicCurrencyText;
    [Wired] internal Label premiumCurrencyText;

    public void DisplayRewards(List<RewardGiver> rewardGivers, int basicCurrency, int premiumCurrency, float multiplier)
    {
        firstRow.DeleteAllPanels();
        secondRow.DeleteAllPanels();
        firstRow.ShowWindow(rewardGivers.Count > 0);
        secondRow.ShowWindow(rewardGivers.Count > rewardsInRow);
        // With two in a row, five rewards put indexes 0 and 1 in the first row and 2 to 4 in the
        // second.
        foreach (var (index, reward) in rewardGivers.Index())
        {
            // The display reads the amount from the reward, which is shared and must get its own back.
            var amount = reward.Amount;
            // The cast cuts toward zero: 5 at a multiplier of 1.5 shows as 7.
            reward.Amount = (int)(amount * multiplier);
            (index < rewardsInRow ? firstRow : secondRow).DisplayPanel(reward);
            // DisplayPanel must have read the amount by now; a later read would give the one
            // without the multiplier.
            reward.Amount = amount;
        }

        currencyBlock.SetActive(basicCurrency > 0 || premiumCurrency > 0);
        basicCurrencyPanel.SetActive(basicCurrency > 0);
        premiumCurrencyPanel.SetActive(premiumCurrency > 0);
        // Unlike the rewards above, this product keeps its fraction.
        basicCurrencyText.Text = $"+{basicCurrency * multiplier}";
        premiumCurrencyText.Text = $"+{premiumCurrency * multiplier}";
    }
}
