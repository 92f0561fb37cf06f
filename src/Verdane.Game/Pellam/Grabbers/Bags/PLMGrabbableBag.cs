namespace Verdane.Game.Pellam;

/// <summary>What a grabber could take, the nearest first.</summary>
public class PLMGrabbableBag : Component
{
    private const float HeldPenalty = 1000;

    private readonly List<PLMGrabbable> grabbables = [];
    private readonly HashSet<PLMGrabbable> ignored = [];
    private readonly Dictionary<PLMGrabbable, float> distances = [];
    private readonly List<PLMGrabbable> tooFar = [];
    private readonly Comparison<PLMGrabbable> nearestFirst;
    private int step;

    /// <summary>The bag is sorted on one physics step in this many.</summary>
    public int checkerInterval = 5;

    public PLMSortMode plmSortMode = PLMSortMode.SquareMagnitude;

    public PLMGrabbableBag() => nearestFirst = (left, right) => distances[left].CompareTo(distances[right]);

    public VRGrabbableEvent GrabbableRemoved { get; } = new();

    /// <summary>Whether what is free comes before what is held.</summary>
    public bool PenalizeGrabbed { get; set; } = true;

    /// <summary>What is farther away is dropped.</summary>
    public float MaxDistanceAllowed { get; set; }

    /// <summary>Where distances are measured from, if not from the grabber.</summary>
    public Transform? DistanceSource { get; set; }

    public PLMGrabberBase? Grabber { get; set; }

    public List<PLMGrabbable> ValidGrabbables { get; } = [];

    public PLMGrabbable? ClosestGrabbable { get; protected set; }

    public List<PLMGrabbable> IgnoredGrabbables { get; set; } = [];

    protected Vector3 Origin => (DistanceSource.OrNull() ?? Grabber.OrNull()?.Transform ?? Transform).Position;

    public virtual void AddGrabbable(PLMGrabbable grabbable)
    {
        if (!grabbables.Contains(grabbable))
            grabbables.Add(grabbable);
    }

    public virtual void RemoveGrabbable(PLMGrabbable grabbable)
    {
        Forget(grabbable);
        GrabbableRemoved.Raise(grabbable);
    }

    // At random, or all bags would be sorted on the same steps.
    protected override void OnCreate() => step = Rng.Range(0, checkerInterval);

    protected override void OnStart() => ignored.UnionWith(IgnoredGrabbables);

    protected override void OnPhysicsStep()
    {
        if (++step % checkerInterval == 0)
            Calculate();
    }

    /// <summary>Finds out anew what can be taken, and in which order.</summary>
    protected virtual void Calculate()
    {
        ValidGrabbables.Clear();
        tooFar.Clear();
        distances.Clear();
        ForgetDormant();
        foreach (var grabbable in grabbables)
        {
            var distance = DistanceToGrabbable(grabbable);
            if (!grabbable.HasConcaveColliders && distance > MaxDistanceAllowed)
            {
                tooFar.Add(grabbable);
                continue;
            }

            if (!IsValid(grabbable))
                continue;
            distances[grabbable] = distance + (PenalizeGrabbed ? PenaltyOf(grabbable) : 0);
            ValidGrabbables.Add(grabbable);
        }

        foreach (var grabbable in tooFar)
            RemoveGrabbable(grabbable);
        ValidGrabbables.Sort(nearestFirst);
        ClosestGrabbable = ValidGrabbables is [var first, ..] ? first : null;
    }

    protected virtual float DistanceToGrabbable(PLMGrabbable grabbable) => plmSortMode == PLMSortMode.Distance
        ? grabbable.GetDistanceToGrabber(Origin)
        : grabbable.GetSquareDistanceToGrabber(Origin);

    protected virtual bool IsValid(PLMGrabbable grabbable) =>
        grabbable.CanBeGrabbed
        && !ignored.Contains(grabbable)
        && grabbable.RequiredGrabbable is null or { IsBeingHeld: true };

    protected virtual void Forget(PLMGrabbable grabbable) => grabbables.Remove(grabbable);

    private float PenaltyOf(PLMGrabbable grabbable) =>
        grabbable.IsBeingHeld ? HeldPenalty
        : grabbable.RequiredGrabbableComponent is not { YieldsToWhole: true } part ? 0
        : IsCloserToGripOn(grabbable, part.Grabbable) ? HeldPenalty / 2
        : HeldPenalty * 2;

    /// <summary>The palm of a hand at a cork may touch the flask, so what counts is how it would hold either.</summary>
    private bool IsCloserToGripOn(PLMGrabbable part, PLMGrabbable whole) =>
        Grabber.OrNull() is PLMHandGrabber hand && DistanceToGrip(hand, part) < DistanceToGrip(hand, whole);

    /// <summary>What has no grip left for another hand is taken by its middle.</summary>
    private static float DistanceToGrip(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        var grip = grabbable.GetGrabPoint(hand, GrabpointFilter.Normal)?.GetPoseWorldPosition(hand.HandSide);
        return Vector3.Distance(grip ?? grabbable.ModelBounds.Center, hand.CachedWorldPosition);
    }

    /// <summary>Drops what was destroyed or switched off inside the trigger, which is not told of that.</summary>
    private void ForgetDormant()
    {
        for (var index = grabbables.Count - 1; index >= 0; index--)
        {
            if (!grabbables[index].IsLive)
                Forget(grabbables[index]);
        }
    }
}
