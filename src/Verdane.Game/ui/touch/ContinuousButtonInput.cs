namespace Verdane.Game.UI;

/// <summary>Holds its control down for as long as a finger rests on it.</summary>
public class ContinuousButtonInput : TouchButtonInput, IPressTarget
{
    public void OnPress(UiPointer pointer) => TryPress();

    public void OnRelease(UiPointer pointer)
    {
        if (Interactable)
            OnManualDisable();
    }

    protected override void OnFrame() => ReleaseIfTouchIsLost(IsPressed);
}
