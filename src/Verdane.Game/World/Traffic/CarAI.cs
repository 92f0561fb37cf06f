/*
 * Steers a car from waypoint to waypoint and chooses its speed each frame. OnFrame puts the agent
 * at the front axle, FollowLane gives it the next waypoint, and MoveVehicle turns its desired
 * direction into steering, under the lower of the limits set by traffic and by players. curSeg and
 * curWp hold the place on the lanes. The chosen speed is kept in carController.Topspeed, which
 * other cars read to decide whether to slow behind this one.
 */
namespace Verdane.Game.World;

/// <summary>Drives a car along the lanes, slowing for turns and for the car ahead. Every peer drives its own.</summary>
public sealed class CarAI : Component, ITrafficVehicle
{
    private const float HaltingDistance = 2;
    private const float FollowingMargin = 0.05f;
    private const float SameLaneTolerance = 0.3f;
    private const float TurnSteering = 0.2f;

    /// <summary>In km/h. Cars keep to the right, so a left turn is the wider one, and needs no braking below this.</summary>
    private const float LeftTurnFreeSpeed = 15;

    /// <summary>The metres that a car leaves between its bumper and a player, and how much faster it may go for each one more, in km/h.</summary>
    private const float DistanceToPlayer = 4.5f;
    private const float SpeedPerMetreToPlayer = 4;
    private const float HalfWidthOfWay = 1.4f;
    private const float HeightOfWay = 2;

    /// <summary>A car that gets no further than this for a while, though nothing bids it wait, has run into something.</summary>
    private const float LeastProgress = 0.8f;
    private const float SecondsToGiveUp = 2.5f;
    private const float SecondsToBackOut = 2;

    [Wired] internal VehiclePhysics carController;

    /// <summary>Shows the way from the front axle; it must not move its object.</summary>
    [Wired] internal WalkAgent agent;

    internal TrafficSystem? trafficSystem;
    internal Transform? raycastAnchor;
    internal int waypointThresh = 6;
    internal float raycastLength = 5;
    internal float raySpacing = 2;
    internal int raysNumber = 6;

    /// <summary>The range of the cruising speed, in km/h.</summary>
    internal float minTopSpeed;

    internal float maxTopSpeed;

    private LayerMask collisionLayer;
    private float initialTopSpeed;
    private int curSeg;
    private int curWp;
    private bool hasToStop;
    private bool hasToGo;
    private Vector3 lastPlace;
    private float lastProgress;
    private float backsOutUntil;

    public event Action<CarAI>? OnSegmentFinish;

    public event Action? OnPlaceInTraffic;

    public Vector3 DestinationPoint { get; private set; }

    public Segment? Lane => trafficSystem?.segments[curSeg];

    public void InterveneInBehavior(TrafficVehicleAction action)
    {
        if (!Enum.IsDefined(action))
        {
            Log.Error("TrafficVehicleAction is not implemented.", this);
            return;
        }

        // Continue has the same effect as GrantPriority here, and hasToGo then lasts until the
        // next Stop.
        hasToStop = action == TrafficVehicleAction.Stop;
        hasToGo = !hasToStop;
    }

    public void UpdateDestinationPoint(Vector3 point) => agent.GoTo(DestinationPoint = point);

    public void PlaceInTraffic(TrafficSystem system, Waypoint startingWaypoint)
    {
        trafficSystem = system;
        // The first goal is the waypoint after the starting one, or the last if none follows: of
        // five, index 2 gives 3 and index 4 stays 4. The lane's id is used as an index into
        // segments, so the two must agree.
        var lane = startingWaypoint.InSegment;
        (curSeg, curWp) = (lane.id, Math.Min(lane.waypoints.IndexOf(startingWaypoint) + 1, lane.waypoints.Count - 1));
        Transform.Pose = new Pose(startingWaypoint.Transform.Position, Quaternion.Look(startingWaypoint.DirectionToNext));
        carController.Halt();
        agent.Teleport(Transform.Position);
        OnPlaceInTraffic?.Invoke();
    }

    protected override void OnStart()
    {
        collisionLayer = LayersConverter.GetMask(LayerType.TrafficSimulation);
        carController.Topspeed = initialTopSpeed = Rng.Range(minTopSpeed, maxTopSpeed);
        // A car standing on a lane joins it at the nearest waypoint ahead, or at the first if all
        // lie behind. Off the lanes, curSeg and curWp stay as they are.
        if (trafficSystem?.segments.Find(segment => segment.IsOnSegment(Transform.Position)) is { } lane)
        {
            var nearestAhead = lane.waypoints
                .Where(waypoint => Transform.ToLocalPoint(waypoint.Transform.Position).Z > 0)
                .MinBy(waypoint => Vector3.DistanceSquared(waypoint.Transform.Position, Transform.Position));
            (curSeg, curWp) = (lane.id, nearestAhead is null ? 0 : lane.waypoints.IndexOf(nearestAhead));
        }

        agent.Teleport(Transform.Position);
    }

    protected override void OnFrame()
    {
        if (trafficSystem is null)
            return;

        agent.Position = Transform.Position + Transform.Forward * carController.MotorWheels[0].Transform.LocalPosition.Z;
        FollowLane(trafficSystem.segments[curSeg]);
        MoveVehicle(MathF.Min(GetCarSpeed(), GetSpeedBeforePlayers()));
    }

    private void FollowLane(Segment lane)
    {
        var waypoint = lane.waypoints[curWp].Transform.Position;
        // A pending route is left to finish, or it would be asked for again every frame.
        if (waypoint != DestinationPoint || !(agent.HasRoute || agent.IsRoutePending))
            UpdateDestinationPoint(waypoint);

        // curWp advances only once the car is within waypointThresh on the flat, so the order of
        // the two tests matters. Past the last waypoint a random next lane follows, or segment 0
        // if there is none.
        if ((waypoint - Transform.Position).Flat.Length() >= waypointThresh || ++curWp < lane.waypoints.Count)
            return;

        (curSeg, curWp) = (lane.nextSegments.Count > 0 ? Rng.Pick(lane.nextSegments).id : 0, 0);
        // Raised after the new lane is set, so a listener that reads Lane gets the one just
        // entered.
        OnSegmentFinish?.Invoke(this);
    }

    private float GetCarSpeed()
    {
        if (hasToStop)
            return 0;

        var anchor = raycastAnchor?.Position ?? Transform.Position + Vector3.Up;
        // Casts one ray more than raysNumber: 6 with a spacing of 2 gives seven, at yaws from -6
        // to 6.
        for (var ray = 0; ray <= raysNumber; ray++)
        {
            var direction = Quaternion.FromYaw((ray - raysNumber / 2f) * raySpacing) * Transform.Forward;

            // One that is faster is no obstacle, except to a car that stands.
            if (!Probe.CastRay(anchor, direction, out var hit, raycastLength, collisionLayer)
                || hit.Collider.GetInParents<CarAI>() is not { } other
                || (other.carController.Topspeed >= carController.Topspeed && carController.Topspeed > 0))
            {
                continue;
            }

            // With priority, a car that faces another way ends the search, and the cruising speed
            // applies.
            if (hasToGo && !IsOnSameLane(other))
                break;

            // The first ray to find an obstacle decides, not the nearest hit. Beyond the halting
            // distance the car keeps just under the other's speed, such as 29.95 behind 30.
            return hit.Distance < HaltingDistance ? 0 : MathF.Max(0, other.carController.Topspeed - FollowingMargin);
        }

        return initialTopSpeed;
    }

    /// <summary>It waits for whoever stands in its way.</summary>
    private float GetSpeedBeforePlayers()
    {
        var speed = initialTopSpeed;
        var bumper = raycastAnchor?.LocalPosition.Z ?? 0;
        var players = NetworkPool.Instance.PlayerControllers;
        for (var index = 0; index < players.Count; index++)
        {
            var place = Transform.ToLocalPoint(players[index].MovementTransformRoot.Position);
            // With the bumper at 2, a player 10 metres ahead allows (10 - 2 - 4.5) * 4 = 14 km/h.
            // At 7.4 metres the result is 3.6, which the return below turns into a halt.
            if (place.Z > 0 && MathF.Abs(place.X) < HalfWidthOfWay && MathF.Abs(place.Y) < HeightOfWay)
                speed = MathF.Min(speed, (place.Z - bumper - DistanceToPlayer) * SpeedPerMetreToPlayer);
        }

        // A car that only crept on would seem to be stuck.
        return speed < SpeedPerMetreToPlayer ? 0 : speed;
    }

    private bool IsOnSameLane(CarAI other)
    {
        var difference = Vector3.Abs(other.Transform.Forward - Transform.Forward);
        // Compares headings only, not positions. From straight along Z, a car turned by 10 degrees
        // differs by 0.17 in X and passes, while one turned by 20 differs by 0.34 and does not.
        return difference.X < SameLaneTolerance && difference.Z < SameLaneTolerance;
    }

    private void MoveVehicle(float topSpeed)
    {
        var steering = Transform.ToLocalDirection(agent.DesiredVelocity).X;
        // Topspeed still holds the last frame's value here. At 14 a left turn goes unbraked, while
        // at 20 it is held to half the cruising speed, as a right turn is at any speed.
        var isTurning = steering > TurnSteering || (steering < -TurnSteering && carController.Topspeed > LeftTurnFreeSpeed);
        carController.Topspeed = isTurning ? MathF.Min(topSpeed, initialTopSpeed / 2) : topSpeed;
        // Has to follow the new Topspeed, since IsBackingOut takes 0 as waiting and not as being
        // stuck.
        if (IsBackingOut())
            carController.Move(-steering, acceleration: 0, brake: -1);
        else
            carController.Move(steering, acceleration: carController.Topspeed > 0 ? 1 : 0, brake: 0);
    }

    private bool IsBackingOut()
    {
        var isBackingOut = Time.Now < backsOutUntil;
        // Waiting, backing out or moving on restarts the count. A car stuck since second 10 gives
        // up just after 12.5 and reverses until about 14.5, then has the full 2.5 seconds to get
        // going again.
        if (isBackingOut || carController.Topspeed == 0 || Vector3.Distance(Transform.Position, lastPlace) > LeastProgress)
            (lastPlace, lastProgress) = (Transform.Position, Time.Now);
        else if (Time.Now > lastProgress + SecondsToGiveUp)
            backsOutUntil = Time.Now + SecondsToBackOut;
        // Read before backsOutUntil may change, so reversing begins on the next frame.
        return isBackingOut;
    }
}
