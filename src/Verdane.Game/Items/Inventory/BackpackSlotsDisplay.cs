/*
 * Writes the backpack's fill level into a label, and redraws it on enabling and whenever the
 * capacity or the slot count changes.
 */
namespace Verdane.Game.Items;

/// <summary>Shows how full the backpack is.</summary>
public sealed class BackpackSlotsDisplay : Component
{
    [Wired] internal Label itemsCount;
    [Wired] internal FontController itemsCountFontController;
    [Wired] internal FontMaterialId normalItemsCountFontMaterialId;
    [Wired] internal FontMaterialId fullItemsCountFontMaterialId;
    internal bool asPercentage;
    internal bool changeColorNearFull;
    /// <summary>
    /// A share of taken space, not a percentage. The comparison below is strict, so a ratio of
    /// exactly 0.9 already gets the full material.
    /// </summary>
    internal float fillingToChangeColor = 0.9f;

    public void ShowBackpackSpace()
    {
        var backpack = BackpackController.Instance;
        var ratio = backpack.GetRatioOfTakenSpace();
        // A ratio of 0.5 reads "50%" in percentage mode; otherwise the label shows taken space
        // over capacity.
        itemsCount.Text = asPercentage
            ? string.Create(LocalizationController.Numbers, $"{ratio * 100:0.##}%")
            : $"{backpack.GetTakenSpaceInBackpack()}/{backpack.BackpackCapacity}";
        if (changeColorNearFull)
        {
            itemsCountFontController.MaterialId =
                ratio < fillingToChangeColor ? normalItemsCountFontMaterialId : fullItemsCountFontMaterialId;
        }
    }

    protected override void OnEnable()
    {
        BackpackController.Instance.OnCapacityChanged += ShowBackpackSpace;
        BackpackController.Instance.OnSlotsCountChanged += ShowBackpackSpace;
        ShowBackpackSpace();
    }

    protected override void OnDisable()
    {
        // Uses Current with a null check, because the controller may already be gone when this
        // component is disabled.
        BackpackController.Current?.OnCapacityChanged -= ShowBackpackSpace;
        BackpackController.Current?.OnSlotsCountChanged -= ShowBackpackSpace;
    }
}
