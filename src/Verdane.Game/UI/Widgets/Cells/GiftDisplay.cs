/*
 * Puts an icon and a number on a tile, replacing both at each call.
 */
namespace Verdane.Game.UI;

/// <summary>A tile of the gifts window.</summary>
public sealed class GiftDisplay : Component
{
    [Wired] internal Image icon;
    [Wired] internal Label amountText;

    public void Display(Sprite? spriteIcon, int amount)
    {
        icon.Sprite = spriteIcon;
        amountText.ShowNumber(amount);
    }
}
