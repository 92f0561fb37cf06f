/*
 * Follows the held item and listens to the indicator of a metal detector, hiding its own object
 * while there is none. Only one indicator is subscribed to at a time.
 */
namespace Verdane.Game.TopDown;

/// <summary>Repeats the light of a held metal detector on the HUD.</summary>
public sealed class TopDownMetalDetectorUIController : HeldItemFollower
{
    [Wired] internal Item metalDetectorItem;
    [Wired] internal Image indicatorImage;
    internal Color unlitColor;
    internal Color litColor;

    private MetalDetectorIndicatorController? indicationController;

    protected override void OnItemChange(ItemBehavior? item)
    {
        // Must come before the field is overwritten, or the old detector would go on switching the
        // light.
        indicationController?.OnIndicationLightChanged -= ShowLight;
        indicationController = item?.ItemId == metalDetectorItem.Id ? item.GetInChildren<MetalDetectorIndicatorController>() : null;
        indicationController?.OnIndicationLightChanged += ShowLight;
        // Clears a light left on by the previous detector.
        ShowLight(false);
        Object.SetActive(indicationController is not null);
    }

    protected override void OnDestroy()
    {
        indicationController?.OnIndicationLightChanged -= ShowLight;
        base.OnDestroy();
    }

    private void ShowLight(bool isLit) => indicatorImage.Color = isLit ? litColor : unlitColor;
}
