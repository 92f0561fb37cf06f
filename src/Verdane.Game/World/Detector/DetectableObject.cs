/*
 * Holds a find's visibility as one switch, IsVisible, which DetectionController sets as it rates
 * distances. Turning it on shows the item's label and enables the collider; OnStart turns it off,
 * so a find begins hidden.
 */
namespace Verdane.Game.World;

/// <summary>A buried object, which cannot be seen or taken until a metal detector comes close.</summary>
public class DetectableObject : Component, IInGameItemDisplayable, IItemInfoDisplayable
{
    internal Collider? grabCollider;
    internal Sprite? icon;
    internal string nameKey = "";
    internal InteractionType interactionType;

    public InteractionType InteractionType => interactionType;

    public virtual bool IsVisible
    {
        get;
        set
        {
            if (value && !field)
                ItemInfoViewManager.Current?.ShowItemInfo(Transform, this, true);
            else if (!value && field)
                ItemInfoViewManager.Current?.RemoveItemInfo(Transform, this);

            // Set on every assignment, not just on a change: OnStart assigns false to a field that
            // is already false, and the collider must still be switched off.
            grabCollider?.Enabled = value;
            field = value;
        }
    }

    public string GetName() => LocalizationController.Text(nameKey);

    public Sprite? GetIcon() => icon;

    public float? GetOffset() => null;

    public IInGameItemDisplayable GetInfo() => this;

    protected override void OnStart() => IsVisible = false;

    protected override void OnDisable() => ItemInfoViewManager.Current?.RemoveItemInfo(Transform, this);
}
