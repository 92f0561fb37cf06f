/*
 * Shows the key's text before fitting the width, which depends on the words, and does both again
 * at each language change between its start and its destruction.
 */
namespace Verdane.Game.UI;

/// <summary>A header that fits its text in every language.</summary>
public sealed class HeaderSizeAdjuster : Component
{
    [Wired] internal Label headerText;
    internal string headerLocalizationKey = "";

    public void AdjustHeaderSize()
    {
        headerText.ShowKey(headerLocalizationKey);
        headerText.AdjustWidth();
    }

    protected override void OnStart()
    {
        LocalizationController.Instance.onLanguageChange += AdjustHeaderSize;
        AdjustHeaderSize();
    }

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= AdjustHeaderSize;
}
