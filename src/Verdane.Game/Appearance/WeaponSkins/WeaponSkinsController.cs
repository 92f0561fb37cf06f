namespace Verdane.Game.Appearance;

/// <summary>A weapon's skins, and what the save says of the one it shows. A skin's id is its place in the list.</summary>
public sealed class WeaponSkinsController : Component
{
    public const int DefaultSkinId = 0;

    [Wired] internal WeaponSkinsEquipper weaponSkinsEquipper;
    internal List<WeaponSkin> skins = [];

    public WeaponSkinsEquipper SkinsEquipper => weaponSkinsEquipper;

    public IReadOnlyList<WeaponSkin> Skins => skins;

    public int CurrentEquippedSkinId => weaponSkinsEquipper.CurrentEquippedSkinId;

    public WeaponSkin CurrentEquippedSkin => skins[CurrentEquippedSkinId];

    public bool IsCurrentSkinDefault => CurrentEquippedSkinId == DefaultSkinId;

    public bool IsCurrentSkinBoughtInSave =>
        IsCurrentSkinDefault || PlayerSaveController.CurrentPlayerSave.IsSkinUnlocked(WeaponId, CurrentEquippedSkinId);

    private int WeaponId => weaponSkinsEquipper.GetWeapon.ItemId;

    public (int Price, CurrencyType Currency) GetSkinPrice(int skinId) => (skins[skinId].Price, skins[skinId].PurchaseType);

    /// <summary>Of two guns of a kind, each wears its own.</summary>
    public bool IsCurrentSkinEquipedInSave(ItemSaveData owned) => Math.Max(owned.SkinId, DefaultSkinId) == CurrentEquippedSkinId;

    public List<Material?> GetMaterialsHighQuality() => skins.ConvertAll(skin => skin.MaterialHighQuality);

    public List<Material?> GetMaterialsLowQuality() => skins.ConvertAll(skin => skin.MaterialLowQuality);
}
