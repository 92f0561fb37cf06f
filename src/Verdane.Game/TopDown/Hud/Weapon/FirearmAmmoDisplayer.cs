/*
 * Shows a firearm's icon and its rounds by comparing the numbers after each frame, without
 * subscribing to the gun. Initialize sets the gun, and Disable clears it, which makes Refresh
 * stop.
 */
namespace Verdane.Game.TopDown;

/// <summary>Counts the rounds in the magazine and outside it.</summary>
public sealed class FirearmAmmoDisplayer : Component, IUsageDisplayer
{
    [Wired] internal Label ammoText;
    [Wired] internal Image ammoImage;
    internal Color normalColor = Color.White;
    internal Color noAmmoColor = Color.Red;

    private FirearmBehavior? firearm;
    private (int InMagazine, int Outside)? shown;

    public Type DisplayType => typeof(FirearmBehavior);

    public void Initialize(ItemBehavior item)
    {
        firearm = (FirearmBehavior)item;
        // Makes the first Refresh write the label even if the last gun had the same numbers.
        shown = null;
        ammoText.Object.SetActive(true);
        ammoImage.Sprite = item.ItemData.GetIcon();
        Refresh();
    }

    public void Disable()
    {
        firearm = null;
        // Takes back the colour that an empty gun may have left on the label.
        ammoText.Color = normalColor;
    }

    /// <summary>Watching the numbers also catches rounds that are picked up, bought or sold.</summary>
    protected override void OnLateFrame() => Refresh();

    private void Refresh()
    {
        // Going from 8/30 to 7/30 rewrites text and colour, while a further frame at 7/30 ends
        // here.
        if (firearm is null || shown == (firearm.BulletsInMag, firearm.Ammo))
            return;
        shown = (firearm.BulletsInMag, firearm.Ammo);
        ammoText.Color = firearm.IsOutOfAmmo() ? noAmmoColor : normalColor;
        ammoText.Text = $"{firearm.BulletsInMag}/{firearm.Ammo}";
    }
}
