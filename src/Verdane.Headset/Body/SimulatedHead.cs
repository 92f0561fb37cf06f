namespace Verdane.Headset;

/// <summary>The player's head: it turns on a neck, ducks, and leans after an arm that is too short.</summary>
public sealed class SimulatedHead
{
    private const float StandingHeight = 1.66f;
    private const float DuckSpeed = 1.6f;
    private const float LeanSpeed = 0.9f;
    private const float FurthestLean = 0.25f;
    private const float SteepestLook = 86;
    private const float LookSpeed = 320;

    // From the top of the neck, about which the head turns, to the point between the eyes.
    private static readonly Vector3 NeckToEyes = new(0, 0.075f, 0.085f);

    private float yaw;
    private float pitch;
    private float duck;
    private Vector3 lean;
    private Pose previous = Pose.Identity;
    private Func<Vector3>? watched;

    internal SimulatedHead() => Place();

    /// <summary>The eyes, in the space of the devices.</summary>
    public Pose Eyes { get; private set; }

    /// <summary>In the world.</summary>
    public Ray LineOfSight => new(PlaySpace.ToWorld(Eyes).Position, PlaySpace.ToWorld(Eyes).Forward);

    /// <summary>How far the knees are bent, in metres.</summary>
    public float Duck { get; set; }

    /// <summary>Whether the eyes rest on what they were told to look at.</summary>
    public bool HasFound { get; private set; } = true;

    /// <summary>The trunk, which the arms hang from: at the height of the eyes, level, and turned as the head is.</summary>
    internal Pose Trunk => new(Eyes.Position, yaw);

    /// <summary>Where the body would lean for a hand to get somewhere; nowhere if that is zero.</summary>
    internal Vector3 WantedLean { get; set; }

    /// <summary>Turns the head, in degrees to the right and up, unless it has been told what to look at.</summary>
    public void Turn(Vector2 degrees)
    {
        if (watched is not null)
            return;
        yaw = Scalar.Wrap(yaw + degrees.X, 360);
        pitch = Scalar.Clamp(pitch - degrees.Y, -SteepestLook, SteepestLook);
    }

    /// <summary>Turns to a point of the world at a person's pace, and stays on it until told otherwise; null sets the head free.</summary>
    public void LookAt(Func<Vector3>? point) => (watched, HasFound) = (point, point is null);

    internal void Recenter() => yaw = 0;

    internal void Update(float elapsed)
    {
        if (watched is not null)
            Watch(watched(), elapsed);
        duck = Scalar.Approach(duck, Duck, DuckSpeed * elapsed);
        lean = Vector3.Approach(lean, WantedLean.LimitedTo(FurthestLean), LeanSpeed * elapsed);
        WantedLean = Vector3.Zero;
        Place();
        XrSession.Head.Report(ref previous, Eyes, elapsed);
    }

    private void Place()
    {
        var turn = Quaternion.FromEuler(pitch, yaw, 0);
        Eyes = new Pose(Vector3.UnitY * (StandingHeight - NeckToEyes.Y - duck) + lean + turn * NeckToEyes, turn);
    }

    private void Watch(Vector3 point, float elapsed)
    {
        var way = PlaySpace.FromWorld(point) - Eyes.Position;
        var wantedPitch = -MathF.Atan2(way.Y, way.Flat.Length()) * Scalar.ToDegrees;
        var (across, up) = (Scalar.AngleBetween(yaw, way.Yaw), wantedPitch - pitch);
        var share = MathF.Min(1, LookSpeed * elapsed / MathF.Max(new Vector2(across, up).Length(), 0.01f));
        yaw = Scalar.Wrap(yaw + across * share, 360);
        pitch = Scalar.Clamp(pitch + up * share, -SteepestLook, SteepestLook);
        HasFound = share >= 1;
    }
}
