namespace Verdane.Game.UI;

/// <summary>Tells the player that a duplicate weapon has been turned into gems.</summary>
public sealed class SellWeaponDuplicate : PopupWindow<SellWeaponDuplicateData>
{
    [Wired] internal Image weaponIcon;
    [Wired] internal Label priceText;

    public override PopupType PopupType => PopupType.WeaponDuplicate;

    public void OnClaimButton() => HideAndAnswer(PopupResult.Ok);

    protected override void Show(SellWeaponDuplicateData data)
    {
        weaponIcon.Sprite = data.WeaponIcon;
        priceText.ShowNumber(data.PriceInGems);
    }
}
