/*
 * Shows a bow's icon and arrow count, which the bow's own event keeps current from Initialize
 * until Disable.
 */
using System.Globalization;

namespace Verdane.Game.TopDown;

/// <summary>Counts the arrows.</summary>
public sealed class BowAmmoDisplayer : Component, IUsageDisplayer
{
    [Wired] internal Label ammoText;
    [Wired] internal Image ammoImage;

    private BowBehaviour? bow;

    public Type DisplayType => typeof(BowBehaviour);

    public void Initialize(ItemBehavior item)
    {
        bow = (BowBehaviour)item;
        bow.OnAmmoChangedEvent += Show;
        ammoText.Object.SetActive(true);
        ammoImage.Sprite = item.ItemData.GetIcon();
        // The event reports changes only, so the count at the start has to be shown by hand.
        Show(bow.AmmoCount);
    }

    public void Disable() => bow?.OnAmmoChangedEvent -= Show;

    private void Show(float count) => ammoText.Text = count.ToString(CultureInfo.InvariantCulture);
}
