/*
 * Follows one pointer at a time: a press claims it, its drags are sent on as deltas, and its
 * release, or the loss of all touches, frees it and sends zero. Other code, such as ShootButton,
 * can send movement without claiming a pointer.
 */
namespace Verdane.Game.UI;

/// <summary>An area that sends the movement of the first finger to land on it.</summary>
public class TouchFieldInput : TouchControl, IPressTarget, IDragTarget
{
    private int? pointerId;

    public Vector2 Direction { get; private set; }

    public void ExternalySendValueToControl(Vector2 delta)
    {
        Direction = delta;
        Send(delta);
    }

    public override void OnManualDisable()
    {
        pointerId = null;
        ExternalySendValueToControl(Vector2.Zero);
    }

    public void OnPress(UiPointer pointer) => pointerId ??= pointer.Id;

    public void OnRelease(UiPointer pointer)
    {
        // Once the pointer is freed no id matches, so a release and a drag end in succession reset
        // only once.
        if (pointer.Id == pointerId)
            OnManualDisable();
    }

    public void OnDragStart(UiPointer pointer) => OnDragMove(pointer);

    public void OnDragMove(UiPointer pointer)
    {
        if (pointer.Id == pointerId)
            ExternalySendValueToControl(pointer.Delta);
    }

    public void OnDragEnd(UiPointer pointer) => OnRelease(pointer);

    protected override void OnPhysicsStep() => ReleaseIfTouchIsLost(pointerId is not null);
}
