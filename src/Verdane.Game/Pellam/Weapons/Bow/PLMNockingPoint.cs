namespace Verdane.Game.Pellam;

/// <summary>Where an arrow is put on the string. It keeps nothing: the bow takes over.</summary>
public class PLMNockingPoint : PLMSocket
{
    protected override void OnStart()
    {
        GrabbableMustBeHeld = GrabsFromHand = ParentDisablesGrab = true;
        CanRemoveGrabbable = ScaleGrabbable = false;
        base.OnStart();
    }

    protected override void OnGrabbed(PLMGrabArgs args)
    {
        Log.Info("nocked", this);
        args.Cancel = true;
        Grabbed.Raise(this, args.Grabbable);
    }
}
