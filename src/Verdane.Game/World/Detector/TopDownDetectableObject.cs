namespace Verdane.Game.World;

/// <summary>A buried object that can be used once the detector has found it. It does not sink back when the detector is put away.</summary>
public sealed class TopDownDetectableObject : DetectableObject
{
    [Wired] internal PointerTarget pointerTarget;

    public override bool IsVisible
    {
        get => base.IsVisible;
        set
        {
            if (IsVisible && !value && Object.IsActiveInHierarchy)
                return;

            if (value && !IsVisible)
                pointerTarget.OnPointerEnter(null);
            else if (!value && IsVisible)
                pointerTarget.OnPointerExit(null);
            pointerTarget.IsInteractable = value;
            base.IsVisible = value;
        }
    }

    protected override void OnDisable()
    {
        // The finds of errands are used again.
        IsVisible = false;
        base.OnDisable();
    }
}
