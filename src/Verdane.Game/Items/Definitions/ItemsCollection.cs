using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Items;

/// <summary>The catalogue: every item definition of the game.</summary>
public sealed class ItemsCollection : DataAsset
{
    /// <summary>The weapon that a player is never left without.</summary>
    [Wired] internal Item defaultItem;

    internal List<Item> items = [];

    public Item DefaultItem => defaultItem;

    /// <summary>Whoever lacks the plainest weapon gets one for nothing.</summary>
    public bool IsFree(int weaponId, RarityType rarity) => weaponId == defaultItem.itemId && rarity == RarityType.Common;

    public List<Item> Items => items;

    /// <summary>-1 for empty hands, which have no slot.</summary>
    public static int GetEquipmentSlotsToType(WeaponTypes weaponType) => weaponType switch
    {
        WeaponTypes.EmptyHands => -1,
        WeaponTypes.Melee => 0,
        WeaponTypes.Pistol => 1,
        WeaponTypes.Shotgun => 2,
        WeaponTypes.Rifle => 3,
        _ => 4,
    };

    public Item? GetItem(int id) => items.FindBy(static item => item.itemId, id);

    public bool GetItem(int id, [NotNullWhen(true)] out Item? item) => (item = GetItem(id)) is not null;

    public List<Item> GetItemsByType(ItemType type) => items.FindAll(item => item.itemType == type);

    public List<Item> GetItemsByAdditionalType(WeaponTypes weaponType) =>
        items.FindAll(item => item.itemType == ItemType.Weapon && item.additionalType == weaponType);

    /// <summary>Copies of every definition, at the given rarity.</summary>
    public List<Item> GetItemsSpecifiedRarity(RarityType rarity) => items.ConvertAll(item =>
    {
        var copy = item.ShallowCopy();
        copy.ChangeRarity(rarity);
        return copy;
    });

    public bool HasItemOfType(ItemType type) => items.Exists(item => item.itemType == type);

    public bool HasWeaponOfType(WeaponTypes weaponType) => items.Exists(item => item.additionalType == weaponType);

    /// <summary>(-1, -1) when no slot holds such a weapon.</summary>
    public (int Id, int Pointer) GetFirstEquippedItemOfType(WeaponTypes weaponType) => GetFirstEquippedItemOfType([weaponType]);

    /// <summary>(-1, -1) when no slot holds such a weapon.</summary>
    public (int Id, int Pointer) GetFirstEquippedItemOfType(IReadOnlyList<WeaponTypes> weaponTypes)
    {
        foreach (var record in PlayerSaveController.GetAllItemsInEquipmentSlots())
        {
            if (GetItem(record.Id, out var item) && weaponTypes.Contains(item.additionalType))
                return (record.Id, record.Pointer);
        }

        return (-1, -1);
    }

    /// <summary>A lifeless copy of every weapon, posed for the screens that show it.</summary>
    public Dictionary<int, SceneObject> CreateWeaponsObjectsWithId()
    {
        var objects = new Dictionary<int, SceneObject>();
        foreach (var weapon in GetItemsByType(ItemType.Weapon))
        {
            var instance = ItemPrefabsCollection.Instance.GetItemInstance(weapon.itemId);
            instance.Enabled = false;
            instance.Transform.LocalEuler = weapon.iconRenderData.modelShopRotateOffset;
            objects[weapon.itemId] = instance.Object;
        }

        return objects;
    }
}
