namespace Verdane.Game.World;

/// <summary>A buried object that can be used once the detector has found it.</summary>
public sealed class TopDownDetectableObject : DetectableObject
{
    [Wired] internal PointerTarget pointerTarget;

    public override bool IsVisible
    {
        get => base.IsVisible;
        set
        {
            if (value && !IsVisible)
                pointerTarget.OnPointerEnter(null);
            else if (!value && IsVisible)
                pointerTarget.OnPointerExit(null);
            pointerTarget.IsInteractable = value;
            base.IsVisible = value;
        }
    }
}
