namespace Verdane.Game.Hud;

/// <summary>One reward with its amount and its stars. Without an icon and a label it keeps the reward a mystery.</summary>
public sealed class RewardGiverDisplay : Component
{
    internal Image? icon;
    internal Label? description;
    internal List<SceneObject> itemStars = [];

    public RewardGiver? RewardGiver { get; set; }

    public void ShowReward(RewardGiver reward)
    {
        RewardGiver = reward;
        icon?.Sprite = reward.Icon;
        description?.Text = reward.Amount.ToString();
        ShowItemStars(reward.starsNum);
    }

    public void ShowItemStars(int starsToEnable)
    {
        for (var i = 0; i < itemStars.Count; i++)
            itemStars[i].SetActive(i < starsToEnable);
    }
}
