namespace Verdane.Game.UI;

/// <summary>Holds its control down for as long as a finger rests on it.</summary>
public class ContinuousButtonInput : TouchButtonInput, IPressTarget
{
    public virtual void OnPress(UiPointer pointer) => TryPress();

    public virtual void OnRelease(UiPointer pointer)
    {
        if (Interactable)
            OnManualDisable();
    }

    protected override void OnFrame() => ReleaseIfTouchIsLost(IsPressed);
}
