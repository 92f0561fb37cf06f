/*
 * Shows rewards in entries that are hidden rather than destroyed, so a later Setup reuses them and
 * instantiates only what is lacking.
 */
namespace Verdane.Game.Hud;

/// <summary>A row of rewards, which keeps its entries for the next time.</summary>
public sealed class GenericRewardList : Component
{
    [Wired] internal RewardInfo rewardPrefab;
    [Wired] internal UiRect content;

    private readonly List<RewardInfo> rewards = [];

    public void Setup(IReadOnlyList<AmountToObject<RewardGiver>> amountToObjects)
    {
        Hide();
        for (var i = 0; i < amountToObjects.Count; i++)
        {
            // With two entries kept and three rewards, only index 2 creates one.
            if (i == rewards.Count)
                rewards.Add(rewardPrefab.Instantiate(content.Object));
            rewards[i].Object.SetActive(true);
            rewards[i].Setup(amountToObjects[i]);
        }
    }

    public void Hide() => rewards.ForEach(entry => entry.Object.SetActive(false));
}
