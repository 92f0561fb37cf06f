/*
 * Compares the character's values with those last shown once a frame and rewrites the labels only
 * when something differs. Polling this way also covers a change of character, with no
 * subscriptions to move.
 */
namespace Verdane.Game.UI;

/// <summary>Keeps some labels on the name, level and purse of whichever character is being played.</summary>
public sealed class CharacterSummary : Component
{
    internal Label? nickname;
    internal Label? level;
    internal Label? gold;
    internal Label? gems;

    /// <summary>
    /// The language is part of the comparison because the level label holds a localized word.
    /// </summary>
    private (string Nickname, int Level, int Gold, int Gems, Language Language) shown;

    protected override void OnLateFrame()
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        var current = (
            PlayerSaveController.Nickname,
            save.Level,
            save.CurrencyBasic,
            save.CurrencyPremium,
            UserGameSettings.Settings.language);
        if (current == shown)
            return;

        shown = current;
        nickname?.Text = shown.Nickname;
        level?.Text = $"{LocalizationController.Text("Level")} {shown.Level}";
        gold?.ShowNumber(shown.Gold);
        gems?.ShowNumber(shown.Gems);
    }
}
