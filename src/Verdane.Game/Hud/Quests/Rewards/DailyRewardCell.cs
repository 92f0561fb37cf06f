/*
 * Fills one day's cell through SetData, where a null day means today and changes the caption, the
 * colours and the glow. SetClaimed then marks a cell already filled as collected, without a second
 * SetData.
 */
namespace Verdane.Game.Hud;

/// <summary>One day in the strip of rewards for coming back.</summary>
public sealed class DailyRewardCell : Component
{
    private const string DAY_KEY = "DailyReward_Day";
    private const string TODAY_KEY = "Today";

    [Wired] internal ColorPalette colorPalette;
    [Wired] internal SceneObject claimed;
    [Wired] internal Image itemImage;
    [Wired] internal Label itemAmountText;
    [Wired] internal SceneObject itemAmount;
    [Wired] internal Image itemGlow;
    [Wired] internal Image rewardGlow;
    [Wired] internal Image frame;
    [Wired] internal Label dayText;
    internal Color glowColorActive;
    internal Color glowColorDefault;
    internal Color dayTextColorClaimed;
    internal Color dayTextColorDefault;
    internal Color frameColorClaimed;
    internal Color frameColorDefault;

    /// <param name="day">Counted from zero; null for today.</param>
    public void SetData(int? day, Sprite? icon, int amount, bool isClaimed, bool isRewardGlowActive)
    {
        var isToday = day is null;
        // Days count from zero but read from one, so day 0 gets the number 1.
        dayText.Text = isToday ? LocalizationController.Text(TODAY_KEY) : $"{LocalizationController.Text(DAY_KEY)} {day + 1}";
        // Today wins over claimed here and for the frame, so a claimed today stays yellow and only
        // the mark tells.
        dayText.Color = isToday ? colorPalette.Yellow : isClaimed ? dayTextColorClaimed : dayTextColorDefault;
        frame.Color = isToday ? colorPalette.Yellow : isClaimed ? frameColorClaimed : frameColorDefault;
        itemGlow.Color = isToday ? glowColorActive : glowColorDefault;
        claimed.SetActive(isClaimed);
        itemImage.Sprite = icon;
        itemAmountText.Text = amount.ToString();
        // A single item shows no number.
        itemAmount.SetActive(amount > 1);
        // Today's glow is lit either way; the flag decides its colour, and lights other days too.
        rewardGlow.Object.SetActive(isToday || isRewardGlowActive);
        rewardGlow.Color = isRewardGlowActive ? glowColorActive : glowColorDefault;
    }

    /// <summary>
    /// Leaves the day's text and frame in the colours SetData gave them.
    /// </summary>
    public void SetClaimed()
    {
        itemGlow.Color = glowColorDefault;
        claimed.SetActive(true);
        rewardGlow.Object.SetActive(false);
    }
}
