namespace Verdane.Engine.Physics;

/// <summary>One direction in which a joint pushes, and the relative speed it wants along it.</summary>
internal struct JointRow
{
    /// <summary>Names the row from one step to the next, so that it can start from its last force.</summary>
    public int Slot;

    public Vector3 Linear;
    public Vector3 OwnAngular;
    public Vector3 OtherAngular;
    public float WantedSpeed;
    public float Softness;
    public float LeastImpulse;
    public float MostImpulse;

    /// <summary>The share of its speed that comes back from a limit.</summary>
    public float Bounciness;

    // How each body's velocities answer a unit impulse.
    public Vector3 OwnPush;
    public Vector3 OwnSpin;
    public Vector3 OtherPush;
    public Vector3 OtherSpin;

    public float Impulse;

    /// <summary>The speed that a unit impulse on another row gives along this one.</summary>
    public readonly float ResponseTo(in JointRow other) =>
        Vector3.Dot(Linear, other.OwnPush + other.OtherPush) + Vector3.Dot(OwnAngular, other.OwnSpin)
        + Vector3.Dot(OtherAngular, other.OtherSpin);
}
