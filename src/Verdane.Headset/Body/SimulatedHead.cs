namespace Verdane.Headset;

/// <summary>The player's head: it turns on a neck, ducks, and leans after an arm that is too short.</summary>
public sealed class SimulatedHead
{
    private const float StandingHeight = 1.66f;
    private const float DuckSpeed = 1.6f;
    private const float LeanSpeed = 0.9f;
    private const float StepSpeed = 1.2f;
    private const float FurthestLean = 0.25f;
    private const float DeepestBend = 0.95f;
    private const float SteepestLook = 86;
    private const float SteepestRest = 25;
    private const float LookSpeed = 320;

    // Whoever opens a board meant to read it, but not to have the world flung past them.
    private const float FastestToBoard = 160;
    private const float SlowestToBoard = 25;
    private const float EaseToBoard = 9;

    /// <summary>Nobody walks as far as this in a frame, in metres.</summary>
    private const float Journey = 3;

    private const float NodSpeed = 160;
    private const float Sway = 0.0005f;

    // A window shows far less than an eye does of what it rests on, so it comes closer while the player aims.
    private const float WideView = 62;
    private const float NarrowView = 46;
    private const float ViewThroughScope = 24;
    private const float Narrowing = 120;

    // In radians a second, at a run.
    private const float StrideSpeed = 7;

    // From the top of the neck, about which the head turns, to the point between the eyes.
    private static readonly Vector3 NeckToEyes = new(0, 0.075f, 0.085f);

    private float yaw;
    private float pitch;
    private float nod;
    private float swaying;
    private float stride;
    private float pace;
    private Vector3 spot;
    private Vector3 lastPlace;

    /// <summary>How far the player has turned to read what is open, to the right and down, and turns back once it is closed.</summary>
    private Vector2 aside;
    private Vector3 wantedBend;
    private Pose previous = Pose.Identity;
    private Func<Vector3>? watched;
    private Transform? read;
    private float readAside;

    internal SimulatedHead() => Place();

    /// <summary>The eyes, in the space of the devices.</summary>
    public Pose Eyes { get; private set; }

    /// <summary>In the world.</summary>
    public Ray LineOfSight => new(PlaySpace.ToWorld(Eyes).Position, PlaySpace.ToWorld(Eyes).Forward);

    /// <summary>How far the knees are bent, in metres.</summary>
    public float Duck { get; set; }

    /// <summary>How far the walking stick is pushed.</summary>
    internal float WantedPace { get; set; }

    /// <summary>Where the player walks of their own accord, to the right and ahead.</summary>
    internal Vector2 Steering { get; set; }

    /// <summary>How far forward the right arm swings as the player walks, from -1 to 1. The left one does the opposite.</summary>
    internal float ArmSwing => pace * MathF.Sin(stride);

    /// <summary>Whether the eyes rest on what they were told to look at, or on the panel that is open.</summary>
    public bool HasFound { get; private set; } = true;

    /// <summary>The gun along whose sights the player looks.</summary>
    internal PLMGrabbable? Sighted { get; set; }

    /// <summary>How much of its usual view it has.</summary>
    internal static float ViewShare => XrSession.Head.FieldOfView / WideView;

    /// <summary>How far down to look for a while, in degrees, before the eyes go back to where they were.</summary>
    internal float? Nod { get; set; }

    /// <summary>The trunk, which the arms hang from: at the height of the eyes, level, and turned as the head is.</summary>
    internal Pose Trunk => new(Eyes.Position, yaw);

    /// <summary>What free hands rest before: they follow the eyes, but are out of the way of who looks down at their belt.</summary>
    internal Pose Chest => new(Eyes.Position, Quaternion.FromEuler(MathF.Min(pitch, SteepestRest), yaw, 0));

    /// <summary>How far the body leans and has gone down.</summary>
    internal Vector3 Bent { get; private set; }

    /// <summary>Turns the head, in degrees to the right and up, unless it has been told what to look at.</summary>
    public void Turn(Vector2 degrees)
    {
        if (watched is not null)
            return;
        yaw = Scalar.Wrap(yaw + degrees.X, 360);
        pitch = Scalar.Clamp(pitch - degrees.Y, -SteepestLook, SteepestLook);
    }

    /// <summary>
    /// Turns to a point of the world at a person's pace, and stays on it until told otherwise, but for what there is to read meanwhile; null
    /// sets the head free.
    /// </summary>
    public void LookAt(Func<Vector3>? point) => (watched, HasFound) = (point, point is null);

    /// <summary>Has it turned for this frame towards what the player reads, until that is no further aside than so many degrees.</summary>
    internal void Face(Transform? panel, float furthestAside) => (read, readAside) = (panel, furthestAside);

    internal void Recenter() => (yaw, spot) = (0, Vector3.Zero);

    /// <summary>Has the player take a step in the room where they really are.</summary>
    internal void Step(Vector3 way, float elapsed) => spot += Trunk.Rotation * way * (StepSpeed * elapsed);

    /// <summary>Has the body follow a hand for this frame.</summary>
    internal void Bend(Vector3 way)
    {
        var lean = way.Flat.Length() > wantedBend.Flat.Length() ? way.Flat : wantedBend.Flat;
        wantedBend = lean with { Y = MathF.Min(way.Y, wantedBend.Y) };
    }

    /// <summary>Cuts a lean and a bend short where a body cannot go further.</summary>
    internal Vector3 Limit(Vector3 bend) => bend.Flat.LimitedTo(FurthestLean) with { Y = MathF.Max(bend.Y, -DeepestBend) };

    internal void Update(float elapsed)
    {
        // Elsewhere there is nothing to turn back to.
        var place = PlaySpace.ToWorld(Eyes).Position;
        if (watched is not null || Vector3.Distance(place, lastPlace) > Journey)
            aside = Vector2.Zero;
        lastPlace = place;

        if (read is not null)
            aside += Watch(read.Position, elapsed, isBoard: true);
        else if (watched is not null)
            Watch(watched(), elapsed, isBoard: false);
        else
            aside += Turn(-aside, elapsed, isBoard: true);
        read = null;
        var goal = Limit(wantedBend with { Y = MathF.Min(wantedBend.Y, -Duck) });
        Bent = Vector3.Approach(Bent.Flat, goal.Flat, LeanSpeed * elapsed) with { Y = Scalar.Approach(Bent.Y, goal.Y, DuckSpeed * elapsed) };
        wantedBend = Vector3.Zero;
        var view = Sighted is null ? WideView : Gear.HasScope(Sighted) ? ViewThroughScope : NarrowView;

        // What is pressed on a board has to stay under the cursor.
        XrSession.Head.FieldOfView = Panel.IsOpen ? WideView : Scalar.Approach(XrSession.Head.FieldOfView, view, Narrowing * elapsed);
        pace = Scalar.Approach(pace, WantedPace, 3 * elapsed);
        stride += StrideSpeed * (0.5f + pace / 2) * elapsed;
        nod = Scalar.Approach(nod, Nod is { } wanted ? wanted - pitch : 0, NodSpeed * elapsed);

        // Nobody who wears a headset keeps it quite still, and the game can tell.
        if (XrSession.Head.Worn.IsDown)
            swaying += elapsed;
        Place();
        XrSession.Head.Report(ref previous, Eyes, elapsed);
    }

    private void Place()
    {
        var turn = Quaternion.FromEuler(pitch + nod, yaw, 0);
        var sway = new Vector3(MathF.Sin(swaying * 2.1f), 0, MathF.Sin(swaying * 1.3f)) * Sway;
        Eyes = new Pose(spot + Vector3.UnitY * (StandingHeight - NeckToEyes.Y) + Bent + sway + turn * NeckToEyes, turn);
    }

    private Vector2 Watch(Vector3 point, float elapsed, bool isBoard)
    {
        var way = PlaySpace.FromWorld(point) - Eyes.Position;
        var wantedPitch = -MathF.Atan2(way.Y, way.Flat.Length()) * Scalar.ToDegrees;
        var turn = new Vector2(Scalar.AngleBetween(yaw, way.Yaw), wantedPitch - pitch);
        if (isBoard)
            turn -= turn.LimitedTo(readAside);
        return Turn(turn, elapsed, isBoard);
    }

    /// <summary>Turns some of the way, in degrees to the right and down, and tells how far.</summary>
    private Vector2 Turn(Vector2 way, float elapsed, bool isBoard)
    {
        var left = MathF.Max(way.Length(), 0.01f);
        var speed = isBoard ? Scalar.Clamp(left * EaseToBoard, SlowestToBoard, FastestToBoard) : LookSpeed;
        var share = MathF.Min(1, speed * elapsed / left);
        yaw = Scalar.Wrap(yaw + way.X * share, 360);
        pitch = Scalar.Clamp(pitch + way.Y * share, -SteepestLook, SteepestLook);
        HasFound = share >= 1;
        return way * share;
    }
}
