namespace Verdane.Game.Shops;

/// <summary>The buttons of the shop's detail panel.</summary>
public enum ClickedButtonType
{
    buy = 0,
    equip = 1,
    unequip = 2,
    buyForPremiumCurrency = 3,
}
