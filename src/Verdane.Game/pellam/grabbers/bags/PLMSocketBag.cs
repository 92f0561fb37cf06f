namespace Verdane.Game.Pellam;

/// <summary>The sockets that a hand touches, the nearest first.</summary>
public class PLMSocketBag : Component
{
    /// <summary>The nearest hand above, unless content says otherwise.</summary>
    public PLMHandGrabber? Grabber { get; set; }

    public float MaxDistanceAllowed { get; set; }

    public PLMSortMode plmSortMode = PLMSortMode.SquareMagnitude;

    public PLMSocket[] IgnoredSockets { get; set; } = [];

    /// <summary>Where distances are measured from, if not from the hand.</summary>
    public Transform? DistanceSource { get; set; }

    public PLMSocket? ClosestSocket { get; private set; }

    public HashSet<PLMSocket> AllSockets { get; } = [];

    public List<PLMSocket> ValidSockets { get; } = [];

    public void AddSocket(PLMSocket socket)
    {
    }

    public void RemoveSocket(PLMSocket socket)
    {
    }

    public void IgnoreSocket(PLMSocket socket)
    {
    }

    public virtual float DistanceToSocket(PLMSocket socket) => 0;

    protected virtual int Compare(PLMSocket left, PLMSocket right) => 0;
}
