/*
 * Draws the parts that equipment tiles share: background, name and the icons for locked and empty.
 * A subclass picks what to display and calls Show, which sets these parts in one go, with locked
 * taking precedence over empty and empty over an item. Owner is null until Setup has run, so
 * subclasses must allow for that.
 */
namespace Verdane.Game.AppearanceShops;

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

    protected IEquippedItemViewSetter? Owner { get; private set; }

    public abstract void OnClickedItem();

    public void Setup(IEquippedItemViewSetter owner) => Owner = owner;

    protected void Show(IListItemDisplayable? equipped, bool isLocked = false, RarityType? rarity = null)
    {
        // A lock hides the rarity colour and a null rarity falls back to the default, so a tile
        // that is drawn again drops its former tint.
        backgroundImage.Color = isLocked ? colorPalette.LockedBackgroundColor
            : rarity is { } tint ? colorPalette.GetRarityColor(tint)
            : colorPalette.DefaultItemBackground;
        nameTextFontController.MaterialId = isLocked ? lockedNameMaterialId : defaultNameMaterialId;
        nameText.Text = isLocked || equipped is null
            ? LocalizationController.Text(isLocked ? lockedKey : unequippedKey, viewIndex)
            : equipped.GetName();
        lockedIcon?.Object.SetActive(isLocked);
        lockedIcon?.Color = colorPalette.LockColor;
        unequippedIcon?.SetActive(!isLocked && equipped is null);
    }
}
