/*
 * Puts one reward's picture and text into a view. ShowAll spreads a list over a fixed set of
 * views, and the caller picks which picture of a giver to use.
 */
namespace Verdane.Game.Hud;

/// <summary>A reward's icon with its amount or description.</summary>
public sealed class RewardView : Component
{
    private const float Precision = 5;

    [Wired] internal Image icon;
    [Wired] internal Label description;

    /// <summary>
    /// Rounds to the nearest multiple of five: 12 gives 2.4, so 10, and 13 gives 2.6, so 15.
    /// Precision is a float to keep the division from dropping the fraction.
    /// </summary>
    public static int RoundReward(int amount) => (int)(Scalar.Round(amount / Precision) * Precision);

    /// <summary>Shows as many rewards as there are views for, and hides the views left over.</summary>
    public static void ShowAll(
        List<RewardView> views, IReadOnlyList<AmountToObject<RewardGiver>> rewards, Func<RewardGiver, Sprite?> pictureOf)
    {
        for (var i = 0; i < views.Count; i++)
        {
            views[i].Object.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                views[i].ShowReward(pictureOf(rewards[i].obj), rewards[i].amount);
        }
    }

    public void ShowReward(Sprite? sprite, int amount)
    {
        icon.Sprite = sprite;
        ChangeAmount(amount);
    }

    public void ShowReward(Reward reward)
    {
        icon.Sprite = reward.Icon;
        description.Text = reward.Description;
    }

    public void ChangeAmount(int amount) => description.Text = amount.ToString();

    public void ChangeColor(Color color) => description.Color = color;
}
