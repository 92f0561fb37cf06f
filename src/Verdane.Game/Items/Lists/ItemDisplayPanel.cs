/*
 * Draws one list entry into whichever widgets the cell has; missing ones are skipped. Init stores
 * the entry and fills in name, picture and rarity, then UpdateDisplay sets the lock marks, level
 * and rank and tells listeners through OnItemShown. UpdateDisplay can be called alone to draw the
 * stored entry again after the save has changed. The static IsDisplayingWeapon is shared by all
 * cells and decides whether an entry is treated as a weapon, so it has to be set before a cell is
 * drawn.
 */
namespace Verdane.Game.Items;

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
    internal (Label Text, FontController Font)? rarityName;

    public event Action<IListItemDisplayable>? OnItemButtonPressedEvent;

    /// <summary>The cell was drawn again, perhaps for another entry than before.</summary>
    public event Action? OnItemShown;

    /// <summary>Set while the shop shows its weapons.</summary>
    public static bool IsDisplayingWeapon { get; set; }

    public int Index { get; set; }

    public int DataIndex { get; private set; }

    public bool Selected { get; private set; }

    public RarityType Rarity { get; private set; }

    public IListItemDisplayable? ItemData { get; private set; }

    public int ItemId => ItemData?.Id ?? -1;

    public NotificationNode? NotificationNode => notificationNode;

    public SelectableButton? ButtonSelectionController { get; internal set; }

    /// <summary>
    /// Null turns off the weapon marks: outside weapon display, for an outfit, with no entry, or
    /// when there is no collection to look in.
    /// </summary>
    private Item? Weapon => IsDisplayingWeapon && ItemData is not (null or Outfit) ? listOfItems?.GetItem(ItemId) : null;

    public virtual void Init(IListItemDisplayable item, int dataIndex, RarityType rarity)
    {
        // The entry and its rarity are stored before any drawing, because Weapon, the save lookup
        // and the rank limit read them.
        ItemData = item;
        DataIndex = dataIndex;
        Rarity = rarity;
        // Blank only when outfit names are switched off and weapons are not on show.
        itemNameText?.Text = displayOutfitName || IsDisplayingWeapon ? item.GetName() : "";
        itemIcon?.Sprite = item.GetImage() ?? item.GetIcon();
        DisplayRarity(rarity);
        UpdateDisplay();
    }

    public virtual void ButtonClick()
    {
        if (ItemData is not null)
            OnItemButtonPressedEvent?.Invoke(ItemData);
    }

    public void SetSelected(bool selected)
    {
        Selected = selected;
        ToggleBorder(selected);
        ButtonSelectionController?.ManualSelect(selected);
    }

    public void UpdateDisplay()
    {
        TryToDisplayLockedOverlay();
        DisplayItemAttributes();
        OnItemShown?.Invoke();
    }

    public void DisplayItemAttributes()
    {
        var weapon = Weapon;
        if (weapon is null)
        {
            // A cell can be drawn again for another entry, so what an earlier weapon showed must
            // be hidden.
            HideRankAndLevel();
            return;
        }

        // An entry with a pointer stands for one particular saved item; any other takes the first
        // save with its id and rarity. A null record shows as level 0 and rank 0, together with
        // the level that the weapon requires.
        var record = ItemData is IPointerableItem owned
            ? PlayerSaveController.GetItemByPointer(owned.Pointer)
            : PlayerSaveController.GetFirstItemSaveDataById(ItemId, Rarity);
        DisplayLevel(record);
        DisplayRank(weapon, record);
        DisplayLevelText(record is null ? null : weapon.LevelRequirement);
    }

    protected void DisplayLevelText(int? requiredLevel)
    {
        requiedLevelText?.Object.SetActive(requiredLevel is not null);
        if (requiredLevel is not null)
            requiedLevelText?.Text = LocalizationController.Text(RequiredLevelLocKey, requiredLevel);
    }

    private static bool ItemCanBeBought(Item weapon) => PlayerSaveController.CurrentPlayerSave.Level >= weapon.LevelRequirement;

    private void ToggleBorder(bool activate) => border?.SetActive(activate);

    private void TryToDisplayLockedOverlay()
    {
        // A usable item in the save gets neither mark. Any other weapon gets exactly one: if it
        // requires level 8, a player at level 7 sees the lock, and one at level 8 the unlockable
        // icon.
        var unowned = PlayerSaveController.HasUsableItem(ItemId) ? null : Weapon;
        lockedOverlay?.SetActive(unowned is not null && !ItemCanBeBought(unowned));
        unlockableIcon?.SetActive(unowned is not null && ItemCanBeBought(unowned));
    }

    private void HideRankAndLevel()
    {
        levelDigit?.Object.SetActive(false);
        rankIcon?.Object.SetActive(false);
        DisplayLevelText(null);
    }

    private void DisplayLevel(ItemSaveData? record)
    {
        levelDigit?.Object.SetActive(true);
        levelDigit?.Text = $"{record?.Lvl ?? 0}";
    }

    private void DisplayRank(Item weapon, ItemSaveData? record)
    {
        rankIcon?.Object.SetActive(true);
        rankIcon?.SetRank(record?.Rank ?? 0, weapon.PatternFor(Rarity).MaxRank);
    }

    /// <summary>Only what is better than common is named.</summary>
    private void DisplayRarity(RarityType rarity)
    {
        rarityIcon?.SetRarity(rarity);
        if (rarityName is not var (text, font))
            return;

        text.Object.SetActive(rarity > RarityType.Common);
        text.ShowRarity(rarity, font);
    }
}
