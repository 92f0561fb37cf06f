/*
 * Fills one ranking row with place, name and level, and gives the player's own row a special look.
 */
namespace Verdane.Game.UI;

/// <summary>A row of the ranking.</summary>
public sealed class RankingEntry : Component
{
    [Wired] internal Label position;
    [Wired] internal Label nickname;
    [Wired] internal Label level;
    [Wired] internal Gauge levelSlider;
    [Wired] internal Gradient levelSliderGradient;

    /// <summary>The look of the player's own row.</summary>
    [Wired] internal TextLook blue;

    public void DisplayRank(int place, string playerName, float playerLevel)
    {
        // The row may have been hidden by DisableEntry in an earlier fill.
        Object.SetActive(true);
        position.Text = $"{place}.";
        nickname.Text = playerName;
        level.ShowNumber(Scalar.Floor(playerLevel));
        SetLevelSliderValues(playerLevel);
        // Set on every call, plain look included, because a row can show a different player on
        // each fill.
        position.Look = nickname.Look = level.Look = playerName == PlayerSaveController.Nickname ? blue : TextLook.Plain;
    }

    public void SetLevelSliderValues(float playerLevel)
    {
        // The fraction of the level is the progress to the next: 7.25 is written as level 7 with
        // the gauge a quarter full.
        levelSlider.Value = playerLevel % 1;
        levelSlider.Filling?.Color = levelSliderGradient.Evaluate(levelSlider.Value);
    }

    public void DisableEntry() => Object.SetActive(false);
}
