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

    public bool IsClosed => IsShut(doorGameObject.Rotation);

    /// <summary>Where the leaf stands, or will at the end of its swing.</summary>
    public Quaternion Aim { get; private set; }

    public static float EaseOutCubic(float t) => 1 - (1 - t) * (1 - t) * (1 - t);

    /// <param name="position">Where the one who opens it stands, and is not to be struck by it.</param>
    public void ToggleDoor(Vector3? position = null)
    {
        if (!IsDuringInteraction)
            SwingTo(IsClosed ? OpenRotation(position) : closeRotation);
    }

    /// <summary>Swings the leaf there from wherever it is, unless that is its aim already.</summary>
    public void SwingTo(Quaternion rotation)
    {
        if (Quaternion.Angle(rotation, Aim) < 1)
            return;
        StopRoutines();
        Aim = rotation;
        onSwing.Raise(!IsShut(rotation));
        StartRoutine(Swing());
    }

    /// <summary>Puts the leaf there without a swing.</summary>
    public void StandAt(Quaternion rotation) => Aim = doorGameObject.Rotation = rotation;

    protected override void OnCreate() => Aim = closeRotation = doorGameObject.Rotation;

    private bool IsShut(Quaternion rotation) => Quaternion.Angle(rotation, closeRotation) < MathF.Abs(openAngle) / 2;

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

    private IEnumerator<Wait> Swing()
    {
        IsDuringInteraction = true;
        var start = doorGameObject.Rotation;
        for (var elapsed = Time.Delta; elapsed < timeToOpen; elapsed += Time.Delta)
        {
            doorGameObject.Rotation = Quaternion.Mix(start, Aim, EaseOutCubic(elapsed / timeToOpen));
            yield return Wait.Frame;
        }

        doorGameObject.Rotation = Aim;
        IsDuringInteraction = false;
    }
}
