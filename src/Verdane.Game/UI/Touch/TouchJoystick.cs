namespace Verdane.Game.UI;

/// <summary>
/// A stick that comes to the thumb wherever that lands in its area. It gives its full length, at which the player runs, only when it
/// is pulled well out of its ring. A lockable one keeps running when it is let go further out still, until it is touched again.
/// One that aims fires out there.
/// </summary>
public sealed class TouchJoystick : TouchControl, IJoystick, IPressTarget, IDragTarget
{
    private const float LockingReach = 2.2f;
    private const float FarReach = 1.4f;

    /// <summary>How far the stick can be pulled at a walk: so near to the full length that nobody walks slower for it.</summary>
    private const float WalkingLength = 0.98f;

    [Wired] internal UiRect ring;
    [Wired] internal UiRect knob;

    /// <summary>Shown on the knob while it is pulled well out.</summary>
    internal SceneObject? farMark;

    /// <summary>How far the knob travels, as a share of the ring's width.</summary>
    internal float travel = 0.42f;
    internal float deadZone = 0.12f;

    private int? pointerId;
    private Vector2 restingOffset;
    private float reach;

    /// <summary>Raised when the stick is pulled well out of its ring, and when it has come back.</summary>
    public event Action<bool>? OnPulledOut;

    public Vector2 Direction { get; private set; }

    public bool CanBeLocked
    {
        get;
        set
        {
            field = value;
            if (!value && pointerId is null && IsLive)
                OnManualDisable();
        }
    }

    public bool DragsAtOnce { get; init; } = true;

    private float Radius => ring.Width * travel;

    public override void OnManualDisable()
    {
        ring.Offset = restingOffset;
        Push(Vector2.Zero);
        pointerId = null;
    }

    public void OnPress(UiPointer pointer)
    {
        if (pointerId is not null || !pointer.PointIn(ring, out var local))
            return;
        pointerId = pointer.Id;
        ring.Offset += local - ring.Area.Center;
        Push(Vector2.Zero);
    }

    public void OnRelease(UiPointer pointer)
    {
        if (pointer.Id != pointerId)
            return;
        if (CanBeLocked && reach >= LockingReach)
            pointerId = null;
        else
            OnManualDisable();
    }

    public void OnDragStart(UiPointer pointer) => OnDragMove(pointer);

    public void OnDragMove(UiPointer pointer)
    {
        if (pointer.Id == pointerId && pointer.PointIn(ring, out var local))
            Push((local - ring.Area.Center) / Radius);
    }

    public void OnDragEnd(UiPointer pointer) => OnRelease(pointer);

    protected override void OnCreate() => restingOffset = ring.Offset;

    // Late, so that a finger that lifted in this frame has had its say.
    protected override void OnLateFrame() => ReleaseIfTouchIsLost(pointerId is not null);

    private void Push(Vector2 offset)
    {
        var wasFar = reach >= FarReach;
        reach = offset.Length();
        var isFar = reach >= FarReach;
        Direction = reach < deadZone ? Vector2.Zero : offset.LimitedTo(isFar ? 1 : WalkingLength);
        farMark?.SetActive(isFar);
        knob.Offset = offset.LimitedTo(1) * Radius;
        Send(Direction);
        if (isFar != wasFar)
            OnPulledOut?.Invoke(isFar);
    }
}
