/*
 * Collects sockets as their colliders enter the trigger and ranks them anew on each physics step.
 * The step measures every socket in AllSockets, drops those out of reach or no longer live, and
 * sorts the rest into ValidSockets, whose first becomes ClosestSocket. Between steps both results
 * can be out of date, since trigger events change only AllSockets and the touch records.
 */
namespace Verdane.Game.Pellam;

/// <summary>The sockets that a hand touches, the nearest first.</summary>
public class PLMSocketBag : Component
{
    private const float UsualReach = 1.5f;

    private readonly TouchedColliders<PLMSocket> touched = new();
    private readonly Dictionary<PLMSocket, float> distances = [];
    private readonly HashSet<PLMSocket> ignored = [];
    private readonly List<PLMSocket> tooFar = [];
    private readonly Comparison<PLMSocket> comparison;

    public PLMSortMode plmSortMode = PLMSortMode.SquareMagnitude;

    /// <summary>
    /// Made once and reused, so that sorting needs no new delegate on each step; an overridden
    /// Compare is still the one called.
    /// </summary>
    public PLMSocketBag() => comparison = Compare;

    /// <summary>The nearest hand above, unless content says otherwise.</summary>
    public PLMHandGrabber? Grabber { get; set; }

    public float MaxDistanceAllowed { get; set; }

    public PLMSocket[] IgnoredSockets { get; set; } = [];

    /// <summary>Where distances are measured from, if not from the hand.</summary>
    public Transform? DistanceSource { get; set; }

    public PLMSocket? ClosestSocket { get; private set; }

    public HashSet<PLMSocket> AllSockets { get; } = [];

    public List<PLMSocket> ValidSockets { get; } = [];

    public void AddSocket(PLMSocket socket) => AllSockets.Add(socket);

    /// <summary>
    /// Clears the touch records too, so a socket dropped for distance starts afresh when a collider
    /// of it next enters.
    /// </summary>
    public void RemoveSocket(PLMSocket socket)
    {
        AllSockets.Remove(socket);
        touched.Forget(socket);
    }

    /// <summary>
    /// Only keeps out later trigger entries: a socket already in AllSockets stays, and AddSocket
    /// does not look at this set.
    /// </summary>
    public void IgnoreSocket(PLMSocket socket) => ignored.Add(socket);

    public virtual float DistanceToSocket(PLMSocket socket)
    {
        var origin = (DistanceSource.OrNull() ?? Grabber.OrNull()?.Transform ?? Transform).Position;
        return plmSortMode == PLMSortMode.Distance ? socket.GetDistanceToGrabber(origin) : socket.GetSquareDistanceToGrabber(origin);
    }

    protected override void OnStart()
    {
        Grabber ??= GetInParents<PLMHandGrabber>();
        // Copied once, so later changes to IgnoredSockets have no effect.
        ignored.UnionWith(IgnoredSockets);
        if (MathF.Abs(MaxDistanceAllowed) < 0.001f)
            MaxDistanceAllowed = UsualReach;
    }

    protected override void OnPhysicsStep()
    {
        ValidSockets.Clear();
        tooFar.Clear();
        distances.Clear();
        foreach (var socket in AllSockets)
        {
            // Infinity exceeds any finite limit, so a socket that is not live is dropped below.
            distances[socket] = socket.IsLive ? DistanceToSocket(socket) : float.PositiveInfinity;
            (distances[socket] > MaxDistanceAllowed ? tooFar : ValidSockets).Add(socket);
        }

        // Waits until the loop is over, so that AllSockets does not change while it is walked.
        foreach (var socket in tooFar)
            RemoveSocket(socket);
        ValidSockets.Sort(comparison);
        ClosestSocket = ValidSockets is [var first, ..] ? first : null;
    }

    /// <summary>
    /// Both sockets need an entry in distances from the current step, or the lookup throws.
    /// </summary>
    protected virtual int Compare(PLMSocket left, PLMSocket right) => distances[left].CompareTo(distances[right]);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Get<PLMSocket>() is not { } socket || ignored.Contains(socket))
            return;

        touched.Add(socket, other);
        AddSocket(socket);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Get<PLMSocket>() is { } socket && touched.Remove(socket, other))
            RemoveSocket(socket);
    }
}
