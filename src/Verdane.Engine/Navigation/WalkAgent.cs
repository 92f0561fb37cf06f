namespace Verdane.Engine.Navigation;

/// <summary>Walks to a destination over the mesh, among other agents. Enabling puts it on the mesh; disabling drops its route.</summary>
public sealed class WalkAgent : Component
{
    /// <summary>How far from the mesh an agent may be and still be put on it.</summary>
    private const float SnapRadius = 3;

    private readonly RouteFollower follower = new();
    private MeshSpot? goal;
    private Vector3 stepStart;
    private Vector3 lastWritten;
    private bool needsRoute;
    private bool isVelocityImposed;

    public float Speed { get; set => field = Finite.Accepts(value, "speed", this) ? value : field; } = 3.5f;

    public float Acceleration { get; set => field = Finite.Accepts(value, "acceleration", this) ? value : field; } = 8;

    /// <summary>Degrees a second.</summary>
    public float TurnRate { get; set; } = 360;

    public float Radius { get => Member.Radius; set => Member.Radius = Finite.Accepts(value, "radius", this) ? value : Member.Radius; }

    /// <summary>The agent stops with this much of its route left.</summary>
    public float StopDistance { get; set; }

    /// <summary>Whether it slows down ahead of its stop.</summary>
    public bool BrakesEarly { get; set; } = true;

    /// <summary>Stands still but keeps its route.</summary>
    public bool IsHalted { get; set; }

    /// <summary>Without avoidance it walks through others, though they still make way for it.</summary>
    public bool AvoidsOthers { get => Member.Avoids; set => Member.Avoids = value; }

    /// <summary>Whether it also walks round obstacles that ask for it.</summary>
    public bool IsCourteous { get => Member.IsCourteous; set => Member.IsCourteous = value; }

    /// <summary>Lower numbers shove higher ones aside.</summary>
    public int Priority { get => Member.Priority; set => Member.Priority = value; }

    /// <summary>When off, <see cref="Position"/> walks on by itself and the object is the caller's to move.</summary>
    public bool MovesObject { get; set; } = true;

    public bool TurnsObject { get; set; } = true;

    public bool IsOnMesh { get; private set; }

    /// <summary>Where it is on the mesh. Setting it slides there; <see cref="Teleport"/> jumps.</summary>
    public Vector3 Position
    {
        get => IsOnMesh ? Member.Spot.Position : Transform.Position;
        set
        {
            if (IsOnMesh && Finite.Accepts(value, "position", this))
            {
                Member.Spot = WalkWorld.Mesh!.Slide(Member.Spot, value.XZ);
                WriteToObject();
            }
        }
    }

    /// <summary>Setting it replaces the agent's own steering for the next step.</summary>
    public Vector3 Velocity
    {
        get => Member.Velocity.OnGround();
        set
        {
            if (IsOnMesh && Finite.Accepts(value, "velocity", this))
                (Member.Velocity, isVelocityImposed) = (value.XZ, true);
        }
    }

    /// <summary>The velocity it would like, avoidance included.</summary>
    public Vector3 DesiredVelocity => Member.Desired.OnGround();

    /// <summary>The mesh point last asked for, or its own position when it has nowhere to go.</summary>
    public Vector3 Destination => goal?.Position ?? Position;

    /// <summary>From <see cref="GoTo"/> until the route is found, as a rule within the same frame.</summary>
    public bool IsRoutePending { get; private set; }

    /// <summary>False again once the very end of the route is reached.</summary>
    public bool HasRoute => follower.IsFollowing;

    /// <summary>The mesh was replaced after the route was found, and a new route has not been found yet.</summary>
    public bool IsRouteStale { get; private set; }

    public RouteStatus RouteStatus => follower.Route.Status;

    public float DistanceLeft => follower.DistanceLeft(Position);

    /// <summary>The corner it is heading for.</summary>
    public Vector3 NextCorner => HasRoute ? follower.Corner : Position;

    internal CrowdMember Member { get; } = new() { Radius = 0.3f, Priority = 50, Avoids = true };

    /// <summary>False, and nothing changes, if the agent is off the mesh or the destination is nowhere near it.</summary>
    public bool GoTo(Vector3 destination)
    {
        if (!Finite.Accepts(destination, "destination", this) || !IsOnMesh || WalkWorld.Mesh!.Locate(destination, RouteFinder.Reach) is not { } spot)
            return false;

        goal = spot;
        needsRoute = IsRoutePending = true;
        return true;
    }

    public void DropRoute()
    {
        follower.Clear();
        goal = null;
        needsRoute = IsRoutePending = IsRouteStale = false;
        Member.Desired = Vector2.Zero;
    }

    /// <summary>Moves the agent and its object, and drops the route. True if that puts it on the mesh.</summary>
    public bool Teleport(Vector3 position)
    {
        if (!Finite.Accepts(position, "position", this))
            return false;

        Transform.Position = position;
        ComeToRest();
        return Snap();
    }

    internal void MeshChanged()
    {
        var destination = goal?.Position;
        goal = Snap() && destination is { } point ? WalkWorld.Mesh!.Locate(point, RouteFinder.Reach) : null;
        if (goal is null)
            ComeToRest();

        IsRouteStale = HasRoute;
        needsRoute |= IsRouteStale;
    }

    /// <summary>Follows the object if something else has moved it. True if the agent takes part in the step.</summary>
    internal bool BeginStep()
    {
        if ((MovesObject || !IsOnMesh) && Transform.Position != lastWritten)
        {
            if (IsOnMesh && Vector3.Distance(Transform.Position, Position) < 1)
            {
                Position = Transform.Position;
            }
            else
            {
                Snap();
                needsRoute |= HasRoute;
            }
        }

        stepStart = Position;
        return IsOnMesh;
    }

    internal void FindRouteIfWanted(RouteFinder finder)
    {
        if (needsRoute)
        {
            follower.Start(finder, Member.Spot, goal);
            needsRoute = IsRoutePending = IsRouteStale = false;
        }
    }

    internal void Steer(WalkMesh mesh, float seconds)
    {
        if (HasRoute && !IsRouteStale && !follower.KeepUp(mesh, Member.Spot, seconds))
            needsRoute = true;

        Member.DistanceLeft = DistanceLeft;
        Member.Bearing = (Destination - Position).XZ;
        Member.Wish = Vector2.Zero;
        if (HasRoute && !IsHalted && Member.DistanceLeft > StopDistance)
        {
            var speed = BrakesEarly ? MathF.Min(Speed, MathF.Sqrt(Acceleration * (Member.DistanceLeft - StopDistance))) : Speed;
            Member.Wish = ((follower.Corner - Position).XZ / seconds).LimitedTo(speed);
        }
    }

    internal void Accelerate(float seconds)
    {
        Member.Desired = Member.Desired.LimitedTo(Member.Wish.Length());
        if (!isVelocityImposed)
        {
            var hasArrived = goal is not null && !HasRoute && !IsRoutePending;
            Member.Velocity = hasArrived ? Vector2.Zero : Vector2.Approach(Member.Velocity, Member.Desired, Acceleration * seconds);
        }

        var step = Member.Velocity * seconds;
        var endsRoute = HasRoute && follower.IsOnLastLeg && step.Length() >= Member.DistanceLeft && !Member.IsStanding;
        Member.Target = endsRoute ? follower.Corner.XZ : Member.Spot.InPlan + step;
        isVelocityImposed = false;
    }

    internal void FinishStep(float seconds)
    {
        // Walls and neighbours take speed away, but being shoved is not walking.
        Member.Velocity = ((Position - stepStart).XZ / seconds).LimitedTo(Member.Velocity.Length());
        WriteToObject();
        if (TurnsObject && Member.Velocity.LengthSquared() > 0.01f)
            Transform.Rotation = Quaternion.Approach(Transform.Rotation, Quaternion.FromYaw(Velocity.Yaw), TurnRate * seconds);
    }

    protected override void OnEnable()
    {
        WalkWorld.Current.Crowd.Agents.Add(this);
        Snap();
    }

    protected override void OnDisable()
    {
        WalkWorld.Current.Crowd.Agents.Remove(this);
        IsOnMesh = false;
        ComeToRest();
    }

    private void ComeToRest()
    {
        DropRoute();
        (Member.Velocity, isVelocityImposed) = (Vector2.Zero, false);
    }

    private bool Snap()
    {
        var spot = IsLive ? WalkWorld.Mesh?.Locate(Transform.Position, SnapRadius) : null;
        IsOnMesh = spot is not null;
        Member.Spot = spot ?? default;
        WriteToObject();
        return IsOnMesh;
    }

    private void WriteToObject()
    {
        if (MovesObject && IsOnMesh)
            Transform.Position = Position;

        lastWritten = Transform.Position;
    }
}
