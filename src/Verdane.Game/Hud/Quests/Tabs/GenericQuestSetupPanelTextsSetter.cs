/*
 * Writes the title and the two amounts of the setup panel. The amounts are plain text once
 * written, so a changed value or language needs another call.
 */
namespace Verdane.Game.Hud;

/// <summary>Writes the texts of a <see cref="GenericQuestSetupPanelController"/>.</summary>
public sealed class GenericQuestSetupPanelTextsSetter : Component
{
    [Wired] internal Label title;
    [Wired] internal Label currentlyNeededAmountText;
    [Wired] internal Label currentRewardAmountText;
    internal string currentlyNeededAmountLocKey = "";
    internal string currentRewardAmountLocKey = "";

    public void SetTitle(string text) => title.Text = text;

    public void SetLocalizedTextsWithValues(int currentlyNeededAmount, int currentRewardAmount)
    {
        // The number follows the translation directly, so any space or colon between them has to
        // come from the translated text.
        currentlyNeededAmountText.Text = $"{LocalizationController.Text(currentlyNeededAmountLocKey)}{currentlyNeededAmount}";
        currentRewardAmountText.Text = $"{LocalizationController.Text(currentRewardAmountLocKey)}{currentRewardAmount}";
    }
}
