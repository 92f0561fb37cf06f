/*
 * Shows the held item's own image, or defaultIcon when it has none or the hands are empty; only
 * emptying the hands clears the ammunition counter.
 */
namespace Verdane.Game.Hud;

/// <summary>The picture of the held item beside its ammunition.</summary>
public sealed class ItemInfoUI : Component
{
    [Wired] internal Image image;
    [Wired] internal AmmoCounter ammo;
    internal Sprite? defaultIcon;

    public AmmoCounter Ammo => ammo;

    public void SetItem(ItemBehavior item) => image.Sprite = item.ItemData.GetImage() ?? defaultIcon;

    public void SetEmptyHands()
    {
        image.Sprite = defaultIcon;
        ammo.Clear();
    }

    protected override void OnCreate()
    {
        if (ammo is null)
            Log.Error("Lack of AmmoCounter", this);
    }
}
