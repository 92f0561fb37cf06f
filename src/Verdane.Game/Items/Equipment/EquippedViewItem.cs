namespace Verdane.Game.Items;

/// <summary>A tile that shows one equipped thing, or that its place is empty or locked.</summary>
public abstract class EquippedViewItem : Component
{
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal Image backgroundImage;
    [Wired] internal Label nameText;
    internal SceneObject? unequippedIcon;
    internal Image? lockedIcon;
    [Wired] internal FontMaterialId defaultNameMaterialId;
    [Wired] internal FontMaterialId lockedNameMaterialId;
    [Wired] internal FontController nameTextFontController;
    internal string lockedKey = "Locked_Slot";
    internal string unequippedKey = "";

    /// <summary>The number that both texts are filled with.</summary>
    internal int viewIndex;

    /// <summary>Opens a view on a category and an item.</summary>
    protected Action<MenuViewDescriptor, int, int>? ClickCallback { get; private set; }

    public abstract void OnClickedItem();

    public virtual void Setup(IEquippedItemViewSetter owner) => ClickCallback = owner.ChangeViewToShop;

    protected void Show(IListItemDisplayable? equipped, bool isLocked = false, RarityType? rarity = null)
    {
        var background = isLocked ? colorPalette.LockedBackgroundColor
            : rarity is { } tint ? colorPalette.GetRarityColor(tint)
            : colorPalette.DefaultItemBackground;
        nameText.Text = equipped?.GetName() ?? "";
        ShowLockedUI(isLocked, isEquipped: equipped is not null, background);
    }

    private void ShowLockedUI(bool isLocked, bool isEquipped, Color background)
    {
        backgroundImage.Color = background;
        nameTextFontController.MaterialId = isLocked ? lockedNameMaterialId : defaultNameMaterialId;
        lockedIcon?.Object.SetActive(isLocked);
        lockedIcon?.Color = colorPalette.LockColor;
        unequippedIcon?.SetActive(!isLocked && !isEquipped);
        if (isLocked || !isEquipped)
            nameText.Text = LocalizationController.Text(isLocked ? lockedKey : unequippedKey, viewIndex);
    }
}
