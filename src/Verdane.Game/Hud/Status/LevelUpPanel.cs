/*
 * Switches its object on at each level-up and off again when timeLeft runs out. Level-ups that
 * arrive before then add to levelsGained and restart the time; Hide clears the count.
 */
namespace Verdane.Game.Hud;

/// <summary>Flashes the new level, and what it pays. Several levels at once pay together.</summary>
public sealed class LevelUpPanel : Component
{
    internal float TimeOnScreen = 1;
    internal CurrencyPremiumReward? gemReward;

    private CharacterSubscription? levelUps;
    private float timeLeft;
    private int levelsGained;

    public required Label LvlNumber { get; init; }
    public Label? GemNumber { get; init; }

    public void ShowLevelUpPanel()
    {
        levelsGained++;
        Object.SetActive(true);
        LvlNumber.Text = PlayerSaveController.CurrentPlayerSave.Level.ToString();
        // With a reward of 5 gems, a third level gained while the panel is up shows +15.
        GemNumber?.Text = $"+{gemReward?.Amount * levelsGained}";
        timeLeft = TimeOnScreen;
    }

    protected override void OnCreate()
    {
        levelUps = CharacterSubscription.ToLevelUps(ShowLevelUpPanel);
        Hide();
    }

    protected override void OnFrame()
    {
        // While the HUD is covered the subtraction is not evaluated, so the time stands still
        // until the panel can be seen.
        if (!HUDManager.IsCovered && (timeLeft -= Time.Delta) <= 0)
            Hide();
    }

    protected override void OnDestroy() => levelUps?.Dispose();

    private void Hide()
    {
        levelsGained = 0;
        Object.SetActive(false);
    }
}
