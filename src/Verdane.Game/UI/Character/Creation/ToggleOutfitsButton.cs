/*
 * Hides the worn outfits of certain types and puts them back, using ids collected when the button
 * is enabled. Only EquipOutfitWithoutSave is called, so the saved choice stays as it was.
 */
namespace Verdane.Game.UI;

/// <summary>Takes hats and masks off for a look at the face. The save never hears of it.</summary>
public sealed class ToggleOutfitsButton : Component
{
    internal List<OutfitType> outfitsToToggle = [];
    [Wired] internal UiRect button;
    [Wired] internal SceneObject selectionObject;

    private List<int> cachedIds = [];
    private bool areOutfitsEquiped = true;

    public OutfitEquipper? OutfitEquipper { get; set; }

    public bool ShouldButtonBeActive() => OutfitEquipper is { } equipper && outfitsToToggle.Exists(equipper.IsOutfitEquippedInSave);

    /// <summary>
    /// Negative ids mean nothing is worn and are dropped: -1 and 12 leave just 12. Without an
    /// equipper the list is empty.
    /// </summary>
    public void CacheOutfitIds() =>
        cachedIds = OutfitEquipper is { } equipper ? [.. outfitsToToggle.Select(equipper.GetEquippedOutfitId).Where(id => id >= 0)] : [];

    public void ToggleAllOutfits()
    {
        areOutfitsEquiped = !areOutfitsEquiped;
        cachedIds.ForEach(id => OutfitEquipper?.EquipOutfitWithoutSave(id, areOutfitsEquiped));
        selectionObject.SetActive(!areOutfitsEquiped);
    }

    protected override void OnEnable()
    {
        button.Object.SetActive(ShouldButtonBeActive());
        CacheOutfitIds();
    }

    protected override void OnDisable()
    {
        // Outfits still hidden when the button goes away are put back here, which also resets the
        // flag for next time.
        if (!areOutfitsEquiped)
            ToggleAllOutfits();
    }
}
