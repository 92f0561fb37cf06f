namespace Verdane.Game.Pellam;

/// <summary>What a grabber could take, the nearest first.</summary>
public class PLMGrabbableBag : Component
{
    public VRGrabbableEvent GrabbableRemoved { get; } = new();

    /// <summary>Whether what is free comes before what is held.</summary>
    public bool PenalizeGrabbed { get; set; } = true;

    public PLMSortMode plmSortMode = PLMSortMode.SquareMagnitude;

    /// <summary>What is farther away is dropped.</summary>
    public float MaxDistanceAllowed { get; set; }

    /// <summary>Where distances are measured from, if not from the grabber.</summary>
    public Transform? DistanceSource { get; set; }

    /// <summary>The bag is sorted on one physics step in this many.</summary>
    public int checkerInterval = 5;

    public PLMGrabberBase? Grabber { get; set; }

    public List<PLMGrabbable> ValidGrabbables { get; } = [];

    public PLMGrabbable? ClosestGrabbable { get; protected set; }

    public List<PLMGrabbable> IgnoredGrabbables { get; set; } = [];

    public virtual void AddGrabbable(PLMGrabbable grabbable)
    {
    }

    public virtual void RemoveGrabbable(PLMGrabbable grabbable)
    {
    }

    protected virtual void Calculate()
    {
    }

    protected virtual float DistanceToGrabbable(PLMGrabbable grabbable) => 0;

    protected virtual bool IsValid(PLMGrabbable grabbable) => true;
}
