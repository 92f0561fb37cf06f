/*
 * Keeps a list of goals and draws a line on the ground to the latest one. AddIndicator and
 * RemoveIndicator pick the target through LeadTo, which clears the old line and may start
 * ShowPath. The Show routine then calls RefreshLine at each interval until the time has run out
 * and StayShown is false, and ends in StopPath. CalculateNewPathToTarget tries the walk mesh
 * first; without a complete route it asks the road graph, and OnFrame polls for the answer and
 * calculates again towards the road point. CalculateCorners turns the corners into path, which
 * Heading and LineEffect use.
 */
namespace Verdane.Game.World;

/// <summary>Works out the line on the ground that leads the local player towards the navigation target.</summary>
public sealed class RoadPathNavigationController : Component, IIndicatorController
{
    /// <summary>How far the target may stray from the end of the line.</summary>
    private const float Slack = 0.5f;

    [Wired] internal PathController pathConnectionController;
    internal float pathUpdateTime = 0.2f;
    internal float minPathDistanceToReset = 2;
    internal float startingDistance = 3;
    internal float maxDistance = 20;
    internal float minDistanceToTarget = 10;
    internal bool hideAfterTime = true;
    internal float pathShowTime = 5;
    internal float samplePositionSearchDistance = 5;
    internal bool shouldAddIndicatorNearTarget;

    /// <summary>The way to a new target stays shown until the player lets it go.</summary>
    internal bool tracksNewTargets;

    private readonly Route route = new();

    /// <summary>All that asked to be led to, the latest last. When one is done with, the line turns to the one before.</summary>
    private readonly List<Transform> goals = [];

    private Transform? target;
    private Vector3[] path = [];
    /// <summary>
    /// Corners of the last mesh route to the target itself, complete or not. They are the fallback
    /// when the road graph finds no way either.
    /// </summary>
    private Vector3[] cachedMeshPath = [];
    /// <summary>
    /// Where the player stood when the line was last calculated in full. Refreshes that only move
    /// the line's start leave it alone, so several short moves in one direction add up to
    /// minPathDistanceToReset.
    /// </summary>
    private Vector3 lastOriginPosition;
    private Vector3 lastTargetPosition;
    private MinMax<float> targetDistances;
    private float timeToShowPath;
    /// <summary>
    /// True from a request to the road graph until its answer is taken or dropped. Meanwhile no new
    /// route is calculated, unless the graph reports that it found none.
    /// </summary>
    private bool isWaitingForTarget;
    private bool previousIsStartPointOutsideNavmesh;

    public static event Action<Transform>? OnNavigationTargetAdded;

    public static event Action<Transform>? OnNavigationTargetRemoved;

    public event Action<bool>? onRoadPathNavigationStatusChanged;

    [Wired] public ILineEffect LineEffect { get; init; }

    public Transform? Target => target.OrNull();

    /// <summary>The next point of the line to walk to, or the target itself where no line is drawn.</summary>
    public Vector3? Heading
    {
        get
        {
            if (target.OrNull() is not { } goal || Player is not { } player)
                return null;

            // The first is where the line begins, right before the player.
            for (var index = 1; index < path.Length; index++)
            {
                if (Vector3.Distance(path[index], player.Position) > startingDistance)
                    return path[index];
            }

            return goal.Position;
        }
    }

    /// <summary>
    /// Each assignment raises the event, even with an unchanged value, so listeners hear false
    /// again at each StopPath.
    /// </summary>
    public bool StayShown
    {
        get;
        set
        {
            field = value;
            onRoadPathNavigationStatusChanged?.Invoke(value);
        }
    }

    private static Transform? Player => PlayerIdentity.LocalPlayerInstance?.movementTransformRoot;

    public bool IsActive() => StayShown;

    public void AddIndicator(Transform obj)
    {
        // Removing first keeps a goal from being listed twice: with A, B listed, adding A again
        // gives B, A.
        goals.Remove(obj);
        goals.Add(obj);
        if (tracksNewTargets)
            StayShown = true;

        LeadTo(obj);
    }

    public void RemoveIndicator(Transform obj)
    {
        goals.Remove(obj);
        // A goal that is not the current target only leaves the list. With A, B, C listed and C
        // shown, removing A changes nothing on the ground, while removing C leads back to B.
        if (obj != target)
            return;

        // Raised before target changes, so listeners can still read the removed goal from Target.
        OnNavigationTargetRemoved?.Invoke(obj);
        target = null;
        if (goals.Count > 0)
            LeadTo(goals[^1]);
        else
            StopPath();
    }

    public void ShowPath()
    {
        if (Player is null)
            return;

        // Keeps the routine's loop going after timeToShowPath has run out.
        if (!hideAfterTime)
            StayShown = true;

        EndShowing();
        StartRoutine(Show());
    }

    public void StopPath()
    {
        // The routine itself is not stopped here: with no time left and StayShown false, its loop
        // ends after the current wait.
        timeToShowPath = 0;
        HidePath();
        StayShown = false;
    }

    public void HidePath()
    {
        path = [];
        LineEffect.RunEffect(path, target);
    }

    protected override void OnCreate()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += OnPlayerChange;
        InputController.Current?.OnShowPathHelp += ShowPath;
    }

    protected override void OnStart()
    {
        StopPath();
        MapIndicationManager.Instance.SetupController(this, MapAgent.ShowOn.RoadPathNavigation);
    }

    protected override void OnFrame()
    {
        if (!isWaitingForTarget || !pathConnectionController.TryGetNewPathTarget(out var roadPoint))
            return;

        // Cleared before the calculation, whose guard could otherwise turn it away. The graph's
        // values are reset only afterwards, because the calculation still reads them.
        isWaitingForTarget = false;
        if (target is not null && (timeToShowPath > 0 || StayShown))
            CalculateNewPathToTarget(roadPoint ?? target.Position, isOriginalTarget: false);

        pathConnectionController.ResetPathValues(resetOutsideNavmeshValues: false);
    }

    protected override void OnDestroy()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= OnPlayerChange;
        InputController.Current?.OnShowPathHelp -= ShowPath;
    }

    private void OnPlayerChange()
    {
        // LeadTo shows nothing without a player, so a goal set before the player appears gets its
        // line here.
        if (target is not null)
            ShowPath();
    }

    private void LeadTo(Transform goal)
    {
        target = goal;
        OnNavigationTargetAdded?.Invoke(goal);
        // A goal's own distances win over the defaults of 10 and 20. They must be set before
        // IsNear is asked below, which reads Min.
        targetDistances = goal.Object.Get<RoadPathTargetData>()?.DistanceToTarget ?? new MinMax<float>(minDistanceToTarget, maxDistance);
        EndShowing();
        HidePath();
        // Drops a request still pending for the previous goal, so that its answer is not used for
        // the new one.
        ResetIndicatorValues();
        if (Player is { } player && (shouldAddIndicatorNearTarget || !IsNear(player, goal)))
            ShowPath();
    }

    private bool IsNear(Transform player, Transform goal) => Vector3.Distance(player.Position, goal.Position) < targetDistances.Min;

    private void EndShowing()
    {
        StopRoutines();
        timeToShowPath = 0;
    }

    private void ResetIndicatorValues()
    {
        pathConnectionController.ResetPathValues(resetOutsideNavmeshValues: true);
        isWaitingForTarget = false;
    }

    private IEnumerator<Wait> Show()
    {
        timeToShowPath = pathShowTime;
        if (target is not null)
            CalculateNewPathToTarget(target.Position, isOriginalTarget: true);

        do
        {
            yield return Wait.Seconds(pathUpdateTime);
            // Counts intervals, not measured time: 5 seconds at 0.2 make about 25 rounds. With an
            // interval of 0 the frame time is taken off instead, since subtracting 0 would never
            // end the loop.
            timeToShowPath -= pathUpdateTime > 0 ? pathUpdateTime : Time.Delta;
            if (target.Exists() && Player is { } player && (timeToShowPath > 0 || StayShown))
                RefreshLine(player, target);
        }
        while (timeToShowPath > 0 || StayShown);

        StopPath();
    }

    private void RefreshLine(Transform player, Transform goal)
    {
        if (IsNear(player, goal))
        {
            HidePath();
        }
        else if (Vector3.Distance(goal.Position, lastTargetPosition) > Slack)
        {
            // The next of several things to find, or somebody on the move.
            CalculateNewPathToTarget(goal.Position, isOriginalTarget: true);
            LineEffect.ForceUpdateEffect();
        }
        else if (Vector3.Distance(player.Position, lastOriginPosition) > minPathDistanceToReset)
        {
            CalculateNewPathToTarget(goal.Position, isOriginalTarget: true);
        }
        else if (path.Length > 1)
        {
            // While player and target stay close to where they were, only the start of the line
            // moves along and no route is searched.
            path[0] = StartOfLine(player.Position, path[1]);
            LineEffect.UpdatePoints(path);
        }
    }

    private void CalculateNewPathToTarget(Vector3 goal, bool isOriginalTarget)
    {
        var roads = pathConnectionController;
        if (Player is not { } player || target is null || (isWaitingForTarget && !roads.IsUnableToFindPath))
            return;

        var (from, to) = (OnMesh(player.Position), OnMesh(goal));
        var status = WalkWorld.FindRoute(from, to, route);
        var corners = new Vector3[route.CornerCount];
        for (var index = 0; index < corners.Length; index++)
            corners[index] = route[index];

        CheckPreviousStartPoint();
        // A road point is only a stage on the way. Storing it here would make RefreshLine believe
        // that the target had moved, and would lose the fallback route to the real target.
        if (isOriginalTarget)
            (cachedMeshPath, lastTargetPosition) = (corners, goal);

        if (status == RouteStatus.Complete)
        {
            ResetIndicatorValues();
        }
        else if (isOriginalTarget)
        {
            UseExtendedPathfinding(from, to);
            // Unless the graph has already given up, the old line stays as it is until OnFrame
            // receives the answer.
            if (!roads.IsUnableToFindPath)
                return;
        }

        // With the start off the mesh this is a straight line from player to target, otherwise the
        // stored route to the target, even if this call was for a road point.
        if (roads.IsUnableToFindPath)
            corners = roads.IsStartPointOutsideNavmesh ? [player.Position, target.Position] : cachedMeshPath;

        CalculateCorners(player.Position, corners);
        // Erases the line just drawn and clears StayShown, which also lets the routine end.
        if (status == RouteStatus.Invalid)
            StopPath();
    }

    /// <summary>Asks the road graph, whose answer comes some frames later.</summary>
    private void UseExtendedPathfinding(Vector3 start, Vector3 end)
    {
        isWaitingForTarget = true;
        pathConnectionController.FindConnectionToTarget(start, end);
    }

    private Vector3 OnMesh(Vector3 point) => WalkWorld.TryNearest(point, samplePositionSearchDistance, out var nearest) ? nearest : point;

    private void CheckPreviousStartPoint()
    {
        if (previousIsStartPointOutsideNavmesh == pathConnectionController.IsStartPointOutsideNavmesh)
            return;

        previousIsStartPointOutsideNavmesh = !previousIsStartPointOutsideNavmesh;
        LineEffect.ForceUpdateEffect();
    }

    private void CalculateCorners(Vector3 player, Vector3[] corners)
    {
        lastOriginPosition = player;
        if (corners.Length == 0)
        {
            HidePath();
            return;
        }

        // Starts at 1, so the first corner always counts. The corner whose segment crosses the
        // limit is still kept.
        var kept = 1;
        for (var spent = 0f; kept < corners.Length && spent < targetDistances.Max * targetDistances.Max; kept++)
            spent += Vector3.DistanceSquared(corners[kept - 1], corners[kept]);

        // A first corner this close gives way to the line's own start; a farther one stays as the
        // second point. With the next corner 4 away the line starts 2 ahead of the player, with 10
        // away it starts 3 ahead, as half of 10 exceeds startingDistance. A single corner is
        // joined to the player's own position.
        var replacesFirst = corners.Length > 1 && Vector3.Distance(corners[0], player) <= startingDistance;
        path = [corners.Length > 1 ? StartOfLine(player, corners[1]) : player, .. corners.AsSpan((replacesFirst ? 1 : 0)..kept)];
        LineEffect.RunEffect(path, target);
    }

    /// <summary>Ahead of the player, but never beyond the next corner, or the line would turn back.</summary>
    private Vector3 StartOfLine(Vector3 player, Vector3 towards) => player + ((towards - player) / 2).LimitedTo(startingDistance);
}
