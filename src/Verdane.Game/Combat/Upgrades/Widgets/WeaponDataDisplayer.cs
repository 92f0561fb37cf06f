namespace Verdane.Game.Combat;

/// <summary>A weapon's card: name, picture, rarity and rounds.</summary>
public sealed class WeaponDataDisplayer : Component
{
    [Wired] internal Label itemName;
    [Wired] internal SceneObject ammoContainer;
    [Wired] internal Label ammoCount;
    [Wired] internal Image itemRender;
    [Wired] internal Label rarityInfo;
    [Wired] internal FontController rarityTextFontController;

    /// <summary>What the weapon could fire: the backpack's rounds of its kind and, for a story character, those bought for it.</summary>
    public static int GetAmmoValue(Item item, RarityType rarityType) => item.OwnedRounds(rarityType) + item.LooseRounds;

    /// <summary>Goes behind the rounds bought for a weapon.</summary>
    public static string NoteLooseRounds(Item item) => item.LooseRounds is > 0 and var loose ? $"  +{loose} <sprite=Backpack>" : "";

    public void ShowItem(ItemSaveData? itemSaveData, Item item)
    {
        if (itemSaveData is null)
        {
            ClearData();
            return;
        }

        ShowItem(itemSaveData.Rarity, item);
        itemRender.Sprite = item.GetImage(itemSaveData);
    }

    public void ShowItem(RarityType rarityType, Item item)
    {
        itemName.Text = item.GetName();
        ammoContainer.SetActive(item.WeaponData.hasAmmo);
        if (item.WeaponData.hasAmmo)
            ammoCount.Text = $"{GetAmmoValue(item, rarityType)}";

        itemRender.Sprite = item.GetImage();
        itemRender.Object.SetActive(true);
        rarityInfo.ShowRarity(rarityType, rarityTextFontController);
    }

    public void ClearData()
    {
        itemName.Text = "";
        rarityInfo.Text = "";
        ammoContainer.SetActive(false);
        itemRender.Object.SetActive(false);
    }
}
