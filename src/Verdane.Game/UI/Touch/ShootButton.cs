namespace Verdane.Game.UI;

/// <summary>A fire button that also passes the finger's movement on to the look field.</summary>
public sealed class ShootButton : ContinuousButtonInput, IDragTarget
{
    [Wired] internal TouchFieldInput touchField;

    public override void OnManualDisable()
    {
        base.OnManualDisable();
        touchField.ExternalySendValueToControl(Vector2.Zero);
    }

    public void OnDragStart(UiPointer pointer) => OnDragMove(pointer);

    public void OnDragMove(UiPointer pointer) => touchField.ExternalySendValueToControl(pointer.Delta);

    public void OnDragEnd(UiPointer pointer) => touchField.ExternalySendValueToControl(Vector2.Zero);
}
