namespace Verdane.Game.World;

/// <summary>A door that swings about its hinge.</summary>
public sealed class TopDownDoorController : PointerTarget
{
    /// <summary>Gives true when the door starts to open, and false when it starts to close.</summary>
    public readonly WiredEvent<bool> onSwing = new();

    [Wired] internal Transform doorGameObject;
    internal float openAngle;
    internal float timeToOpen;

    private Quaternion closeRotation;

    public bool IsDuringInteraction { get; private set; }

    public bool IsClosed => Quaternion.Angle(doorGameObject.Rotation, closeRotation) < MathF.Abs(openAngle) / 2;

    public static float EaseOutCubic(float t) => 1 - (1 - t) * (1 - t) * (1 - t);

    /// <param name="position">Where the one who opens it stands, and is not to be struck by it.</param>
    public void ToggleDoor(Vector3? position = null)
    {
        if (IsDuringInteraction)
            return;
        onSwing.Raise(IsClosed);
        StartRoutine(Swing(IsClosed ? OpenRotation(position) : closeRotation));
    }

    /// <summary>Leaves the leaf where it is, for somebody else to move.</summary>
    public void LetGo()
    {
        StopRoutines();
        IsDuringInteraction = false;
    }

    protected override void OnCreate() => closeRotation = doorGameObject.Rotation;

    private Quaternion OpenRotation(Vector3? position)
    {
        var usual = closeRotation * Quaternion.FromYaw(openAngle);
        if (position is not { } opener)
            return usual;
        var other = closeRotation * Quaternion.FromYaw(-openAngle);
        var leaf = doorGameObject.ToLocalPoint(SightPoint.Position);
        return DistanceTo(usual) > DistanceTo(other) ? usual : other;

        float DistanceTo(Quaternion candidate) => Vector3.Distance(doorGameObject.Position + candidate * leaf, opener);
    }

    private IEnumerator<Wait> Swing(Quaternion target)
    {
        IsDuringInteraction = true;
        var start = doorGameObject.Rotation;
        for (var elapsed = Time.Delta; elapsed < timeToOpen; elapsed += Time.Delta)
        {
            doorGameObject.Rotation = Quaternion.Mix(start, target, EaseOutCubic(elapsed / timeToOpen));
            yield return Wait.Frame;
        }

        doorGameObject.Rotation = target;
        IsDuringInteraction = false;
    }
}
