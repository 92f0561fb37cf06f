/*
 * Binds one list entry to a set of optional widgets, so a panel that lacks some of them just shows
 * less. Init stores the entry and its rarity, UpdateDisplay works out the lock from them and goes
 * on to DisplayItemAttributes for level and rank, and OnItemShown is raised last. Both display
 * methods read the save data afresh and can be called again without Init.
 */
namespace Verdane.Game.AppearanceShops;

/// <summary>A cell of the main menu's lists. For a weapon it also shows the lock, level, rank and rarity.</summary>
public class ItemDisplayPanel : Component, IListCell
{
    private const string RequiredLevelLocKey = "RequiredLevel";

    internal bool displayOutfitName = true;
    internal Image? itemIcon;
    internal Label? itemNameText;
    internal SceneObject? border;

    /// <summary>Only panels that show weapons need it.</summary>
    internal ItemsCollection? listOfItems;
    internal SceneObject? lockedOverlay;
    internal SceneObject? unlockableIcon;
    internal Label? requiedLevelText;
    internal RankIconController? rankIcon;
    internal Label? levelDigit;
    internal NotificationNode? notificationNode;
    internal RarityColorChanger? rarityIcon;
    internal SelectableButton? buttonSelectionController;

    public event Action<IListItemDisplayable>? OnItemButtonPressedEvent;

    /// <summary>The cell was given an entry, which may be another than before.</summary>
    public event Action? OnItemShown;

    /// <summary>Set while the shop shows its weapons.</summary>
    public static bool IsDisplayingWeapon { get; set; }

    public int Index { get; set; }

    public int DataIndex { get; private set; }

    public bool Selected { get; private set; }

    public RarityType Rarity { get; private set; }

    public IListItemDisplayable? ItemData { get; private set; }

    /// <summary>
    /// An empty cell has -1.
    /// </summary>
    public int ItemId => ItemData?.Id ?? -1;

    public NotificationNode? NotificationNode => notificationNode;

    /// <summary>
    /// Null unless the shop shows weapons, the entry isn't an outfit and the panel has a
    /// collection. The weapon parts of the display depend on it, and it is worked out at each read,
    /// so it follows the static flag.
    /// </summary>
    private Item? Weapon => IsDisplayingWeapon && ItemData is not (null or Outfit) ? listOfItems?.GetItem(ItemId) : null;

    public virtual void Init(IListItemDisplayable item, int dataIndex, RarityType rarity)
    {
        // These three are set before anything is drawn, because Weapon, ItemId and the record
        // lookup read them.
        ItemData = item;
        DataIndex = dataIndex;
        Rarity = rarity;
        itemNameText?.Text = displayOutfitName || IsDisplayingWeapon ? item.GetName() : "";
        itemIcon?.Sprite = item.GetImage() ?? item.GetIcon();
        rarityIcon?.SetRarity(rarity);
        UpdateDisplay();
        OnItemShown?.Invoke();
    }

    public virtual void ButtonClick()
    {
        if (ItemData is not null)
            OnItemButtonPressedEvent?.Invoke(ItemData);
    }

    public void SetSelected(bool selected)
    {
        Selected = selected;
        border?.SetActive(selected);
        buttonSelectionController?.ManualSelect(selected);
    }

    public void UpdateDisplay()
    {
        var weapon = Weapon;
        var isOwned = PlayerSaveController.HasUsableItem(ItemId);
        // A weapon not owned that requires level 8 is locked at level 5 and shows the unlockable
        // icon at level 8. Without a weapon the comparison with null is false, so nothing is
        // locked.
        var isLocked = !isOwned && PlayerSaveController.CurrentPlayerSave.Level < weapon?.LevelRequirement;
        lockedOverlay?.SetActive(isLocked);
        unlockableIcon?.SetActive(weapon is not null && !isOwned && !isLocked);
        DisplayItemAttributes();
    }

    public void DisplayItemAttributes()
    {
        var weapon = Weapon;
        levelDigit?.Object.SetActive(weapon is not null);
        rankIcon?.Object.SetActive(weapon is not null);
        // Hides the level first, so that a cell which showed a weapon before doesn't keep its
        // text.
        DisplayLevelText(null);
        if (weapon is null)
            return;

        // An entry with a pointer leads to that very record. Others take the first record with the
        // same id and rarity, which may be missing and then shows level and rank 0.
        var record = ItemData is IPointerableItem owned
            ? PlayerSaveController.GetItemByPointer(owned.Pointer)
            : PlayerSaveController.GetFirstItemSaveDataById(ItemId, Rarity);
        levelDigit?.Text = $"{record?.Lvl ?? 0}";
        rankIcon?.SetRank(record?.Rank ?? 0, weapon.PatternFor(Rarity).MaxRank);
        // The required level appears only for weapons that have a record.
        if (record is not null)
            DisplayLevelText(weapon.LevelRequirement);
    }

    protected void DisplayLevelText(int? requiredLevel)
    {
        requiedLevelText?.Object.SetActive(requiredLevel is not null);
        if (requiredLevel is not null)
            requiedLevelText?.Text = LocalizationController.Text(RequiredLevelLocKey, requiredLevel);
    }
}
