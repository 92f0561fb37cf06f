namespace Verdane.Game.Hud;

/// <summary>Flashes the new level, and what it pays.</summary>
public sealed class LevelUpPanel : Component
{
    internal float TimeOnScreen = 1;
    internal CurrencyPremiumReward? gemReward;
    internal LootboxKeysReward? keyReward;

    private CharacterSubscription? levelUps;
    private float timeLeft;

    public required Label LvlNumber { get; init; }
    public Label? GemNumber { get; init; }
    public Label? KeyNumber { get; init; }

    public void ShowLevelUpPanel()
    {
        Object.SetActive(true);
        LvlNumber.Text = PlayerSaveController.CurrentPlayerSave.Level.ToString();
        GemNumber?.Text = $"{gemReward?.Amount}";
        KeyNumber?.Text = $"{keyReward?.Amount}";
        timeLeft = TimeOnScreen;
    }

    protected override void OnCreate()
    {
        levelUps = CharacterSubscription.ToLevelUps(ShowLevelUpPanel);
        Hide();
    }

    protected override void OnFrame()
    {
        if (!HUDManager.IsCovered && (timeLeft -= Time.Delta) <= 0)
            Hide();
    }

    protected override void OnDestroy() => levelUps?.Dispose();

    private void Hide() => Object.SetActive(false);
}
