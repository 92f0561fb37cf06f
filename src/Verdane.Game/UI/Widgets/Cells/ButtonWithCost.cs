/*
 * Shows a price whose colour and icon hang on one test: premium currency gets the lighter blue and
 * its own icon, and any other value falls through to gold and the basic icon.
 */
namespace Verdane.Game.UI;

/// <summary>A price tag in the colour of its currency.</summary>
public sealed class ButtonWithCost : Component
{
    [Wired] internal Sprite premiumCurrencyIcon;
    [Wired] internal Sprite basicCurrencyIcon;
    [Wired] internal Label price;
    [Wired] internal Image icon;
    [Wired] internal ColorPalette colorPalette;

    public void SetCost(int amount, CurrencyType currency)
    {
        var isPremium = currency == CurrencyType.Premium;
        icon.Color = price.Color = isPremium ? colorPalette.BlueLighter : colorPalette.Gold;
        icon.Sprite = isPremium ? premiumCurrencyIcon : basicCurrencyIcon;
        price.ShowNumber(amount);
    }
}
