namespace Verdane.Game.UI;

/// <summary>The gems given in place of a weapon that the player already has.</summary>
public sealed class SellWeaponDuplicateData(Sprite? weaponIcon, int priceInGems) : PopupWindowData(PopupType.WeaponDuplicate)
{
    public Sprite? WeaponIcon => weaponIcon;

    public int PriceInGems => priceInGems;
}
