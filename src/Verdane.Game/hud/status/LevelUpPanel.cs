/*
 * Subscribes to level-ups on creation and hides at once; a level-up then shows the panel, fills
 * its texts and hides it after TimeOnScreen.
 */
namespace Verdane.Game.Hud;

/// <summary>Flashes the new level, and what it pays.</summary>
public sealed class LevelUpPanel : Component
{
    internal float TimeOnScreen = 1;
    [Wired] internal Label lvlNumber;
    internal Label? gemNumber;
    internal Label? keyNumber;
    internal CurrencyPremiumReward? gemReward;
    internal LootboxKeysReward? keyReward;

    private CharacterSubscription? levelUps;

    public void ShowLevelUpPanel()
    {
        Object.SetActive(true);
        lvlNumber.Text = PlayerSaveController.CurrentPlayerSave.Level.ToString();
        // A missing reward formats as empty text, not as 0.
        gemNumber?.Text = $"{gemReward?.Amount}";
        keyNumber?.Text = $"{keyReward?.Amount}";
        CallAfter(TimeOnScreen, Hide);
    }

    protected override void OnCreate()
    {
        // Held until destruction, not until disabling, because the panel is inactive when a
        // level-up arrives.
        levelUps = CharacterSubscription.ToLevelUps(ShowLevelUpPanel);
        Hide();
    }

    protected override void OnDestroy() => levelUps?.Dispose();

    private void Hide() => Object.SetActive(false);
}
