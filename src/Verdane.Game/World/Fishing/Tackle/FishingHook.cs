/*
 * Carries the hook through cast, landing, reeling and return, and raises the events on which the
 * rod, line and effects depend. OnRodCast starts Fly, which ends in Land, or in a reset if the
 * angler's copy meets an obstacle. Once landed, crank turns reach TryRetract, which slides the
 * hook over the water, lets the follower lift it, and finally pulls it out. ResetForAll goes
 * through the RPC caller when that is spawned, so that all copies return together.
 */
namespace Verdane.Game.World;

/// <summary>
/// Flies to the cast's target, lands, is reeled in and returns to the rod's tip. Every peer moves its own copy, and the angler's says when the
/// line is in again: rods are never in quite the same place, so the others would come to another end.
/// </summary>
public sealed class FishingHook : Component
{
    private const float SplashSeconds = 1.5f;
    private const int NumberOfCollidersToCheck = 10;

    [Wired] internal Transform rodEnd;
    [Wired] internal FishingRodCast fishingRodCast;
    [Wired] internal FishingLineFollower follower;
    [Wired] internal AudioEmiter waterDrop;
    [Wired] internal SphereCollider sphereCollider;
    [Wired] internal SceneObject waterSplash;

    /// <summary>The share of the flight covered in a second.</summary>
    internal float hookSpeed = 1.4f;

    /// <summary>Must stay below 1, or the hook stalls before it lands.</summary>
    internal float hookAirDrag = 0.4f;

    /// <summary>Metres for a full turn of the crank.</summary>
    internal float retractSpeed = 1;

    internal float minDistanceToPlayer = 1.5f;
    internal LayerMask layersToExcludeFromPathBlockingCheck;

    private readonly Collider[] nearby = new Collider[NumberOfCollidersToCheck];
    private Routine? flight;
    private bool isCloseToLand;

    public event Action? OnHookLand;

    public event Action? OnHookReset;

    public event Action? OnHookPullOut;

    public FishingRPCsCaller? FishingRPCsCaller
    {
        get;
        set
        {
            // Setting null, as OnDisable does, only unsubscribes, so a rod put away no longer
            // hears resets or crank turns.
            field?.onRPCHookReset -= ResetHook;
            field?.onRPCFishingRodRotate -= TryRetract;
            field = value;
            field?.onRPCHookReset += ResetHook;
            field?.onRPCFishingRodRotate += TryRetract;
        }
    }

    /// <summary>
    /// A missing caller counts as the angler's own, so that a hook without one can still end its
    /// flight.
    /// </summary>
    private bool IsAnglersOwn => FishingRPCsCaller is not { HasAuthority: false };

    public void PullOutHook()
    {
        // Must come before the reset, which clears the hooked fish that the catch depends on.
        OnHookPullOut?.Invoke();
        ResetForAll();
    }

    public void ResetHook()
    {
        flight?.Stop();
        OnHookReset?.Invoke();
        isCloseToLand = false;
        // Checked only after the event: on teardown the hook or tip may already be gone, but
        // listeners must still leave their fishing state.
        if (!Object.Exists() || !rodEnd.Exists())
            return;

        Object.SetParent(rodEnd.Object);
        Transform.LocalPosition = Vector3.Zero;
    }

    public void SendRPCResetHook() => FishingRPCsCaller?.SendRPCHookReset();

    protected override void OnEnable()
    {
        fishingRodCast.OnRodCast += ThrowHook;
        isCloseToLand = false;
    }

    protected override void OnDisable()
    {
        // StopRoutines cuts Splash off before it can take its effect back, so that is done here.
        waterSplash.Inactive().SetParent(Object);
        StopRoutines();
        fishingRodCast.OnRodCast -= ThrowHook;
        FishingRPCsCaller = null;
        // Called directly, not through ResetForAll, so this reset stays on this peer.
        ResetHook();
    }

    /// <summary>
    /// Once set, this holds until a reset, an enable or the check on landing replaces it.
    /// </summary>
    protected override void OnTriggerEnter(Collider other) => isCloseToLand |= other.Object.CompareTag(GameTags.Terrian);

    private void ThrowHook(Vector3 target)
    {
        flight?.Stop();
        // Detached, so that movements of the rod do not drag the hook along in flight.
        Object.SetParent(null);
        flight = StartRoutine(Fly(Transform.Position, target));
    }

    private IEnumerator<Wait> Fly(Vector3 start, Vector3 end)
    {
        // The control point lies midway at the starting height, so the hook leaves level and then
        // drops. From height 2 down to 0, it is still at 1.5 halfway.
        var arcTop = ((start + end) / 2) with { Y = start.Y };
        var speed = hookSpeed;
        for (var progress = 0f; progress < 1;)
        {
            progress = Scalar.Clamp01(progress + speed * Time.Delta);
            // Speed shrinks by a fixed rate, so progress could add up to about 1 / hookAirDrag at
            // most: 2.5 for 0.4, well past the 1 needed to land.
            speed *= 1 - hookAirDrag * hookSpeed * Time.Delta;
            var next = BezierCurve.CalculateQuadraticBezierPoint(progress, start, arcTop, end);
            if (IsAnglersOwn && IsPathBlocked(Transform.Position, next))
            {
                ResetForAll();
                yield break;
            }

            // Transform.Position is still the previous point here, so the hook's up axis trails
            // back along its path.
            Transform.Pose = new Pose(next, Quaternion.Between(Vector3.Up, Transform.Position - next));
            yield return Wait.Frame;
        }

        Land();
    }

    private bool IsPathBlocked(Vector3 from, Vector3 to) =>
        Probe.CastLine(from, to, out var hit, ~layersToExcludeFromPathBlockingCheck) && !hit.Collider.Object.CompareTag(GameTags.Water);

    private void ForceCheckIsCloseToLand()
    {
        var count = Probe.OverlapSphere(sphereCollider.Bounds.Center, sphereCollider.Radius, nearby);
        // Entries past count are null, so they must be cut off before tags are read.
        isCloseToLand = nearby.Take(count).Any(collider => collider.Object.CompareTag(GameTags.Terrian));

        // A pooled rod outlives the map, which these would keep in memory.
        Array.Clear(nearby);
    }

    private void Land()
    {
        ForceCheckIsCloseToLand();
        // Other copies land even when close to land, and wait for the angler's reset.
        if (isCloseToLand && IsAnglersOwn)
        {
            ResetForAll();
            return;
        }

        Transform.Rotation = Quaternion.Identity;
        waterDrop.Play();
        StartRoutine(Splash());
        OnHookLand?.Invoke();
    }

    private IEnumerator<Wait> Splash()
    {
        // Detached, so the splash stays where the hook went in while the hook is reeled away.
        waterSplash.SetParent(null);
        waterSplash.At(Transform.Position).SetActive(true);
        yield return Wait.Seconds(SplashSeconds);
        waterSplash.Inactive().SetParent(Object);
    }

    private void TryRetract(float angle)
    {
        if (angle <= 0 || !fishingRodCast.IsFishing || FishingRPCsCaller is not { } angler)
            return;

        var toTip = (rodEnd.Position - Transform.Position).Flat;
        // A quarter turn of 90 degrees at a retractSpeed of 1 gives a step of 0.25.
        var step = angle / 360 * retractSpeed;
        if (follower.DidReachEnd || (angler.playerTransform.Position - Transform.Position).Flat.Length() < minDistanceToPlayer)
        {
            // The other copies stop moving here until the angler's reset arrives.
            if (IsAnglersOwn)
                PullOutHook();
        }
        else if (!follower.IsOutOfWater && step <= toTip.Length() && !isCloseToLand)
        {
            Transform.Position += toTip.Normalized * step;
        }
        else
        {
            // Reached when less than a step remains, or land is near. From then on IsOutOfWater
            // keeps the follower in charge until a reset.
            follower.OnReelRotation(step);
        }
    }

    private void ResetForAll()
    {
        // An unspawned caller would send nothing and leave the hook out, so the reset is then done
        // locally.
        if (FishingRPCsCaller is { IsSpawned: true } angler)
            angler.SendRPCHookReset();
        else
            ResetHook();
    }
}
