/*
 * A socket that refuses every grab and serves only to sense hovering. When a hand brings a fitting
 * magazine while MagazineSocket is full, it empties that socket.
 */
namespace Verdane.Game.Pellam;

/// <summary>Makes room for a fresh magazine that is brought to the well.</summary>
public class PLMAutoDropMagazine : PLMSocket
{
    [Wired] public PLMSocket MagazineSocket { get; set; }

    public override bool CanGrab(PLMGrabbable grabbable) => false;

    /// <summary>
    /// Nothing is valid while the well is empty, as there is nothing to drop.
    /// </summary>
    public override bool IsValid(PLMGrabbable grabbable) => MagazineSocket.IsGrabbing && MagazineSocket.IsValid(grabbable);

    protected override void OnHoverEnter(PLMGrabbable grabbable)
    {
        ForceRelease();
        if (!IsValid(grabbable) || !grabbable.IsHandGrabbed)
            return;
        Log.Info("drop", this);
        MagazineSocket.ForceRelease();
    }
}
