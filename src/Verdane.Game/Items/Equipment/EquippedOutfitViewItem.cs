namespace Verdane.Game.Items;

/// <summary>What is worn in one slot. It opens the outfits view on that slot.</summary>
public sealed class EquippedOutfitViewItem : EquippedViewItem
{
    internal OutfitType outfitType;
    [Wired] internal Image icon;
    [Wired] internal OutfitsListForModelsController outfitsList;

    public override void OnClickedItem() => ClickCallback?.Invoke(MenuViewDescriptor.ShopOutfitsView, (int)outfitType, -1);

    protected override void OnEnable() => SetCurrentlyEquipped();

    private void SetCurrentlyEquipped() =>
        SetOutfit(outfitsList.GetEquipped(outfitType) ?? outfitsList.GetCurrentOutfitList().GetDefaultOutfitByType(outfitType));

    private void SetOutfit(Outfit? outfit)
    {
        icon.Object.SetActive(outfit is not null);
        icon.Sprite = outfit?.GetIcon();
        Show(outfit);
    }
}
