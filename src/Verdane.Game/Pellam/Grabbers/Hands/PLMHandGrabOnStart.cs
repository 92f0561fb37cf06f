/*
 * Waits for the update after start, then moves Grabbable to Grabber and forces the grab, or does
 * nothing if either is gone by then.
 */
namespace Verdane.Game.Pellam;

/// <summary>Puts a thing into a hand as the scene starts.</summary>
public sealed class PLMHandGrabOnStart : Component
{
    [Wired] public PLMHandGrabber Grabber { get; set; }

    [Wired] public PLMGrabbable Grabbable { get; set; }

    protected override void OnStart() => this.ExecuteNextUpdate(PutIntoHand);

    private void PutIntoHand()
    {
        if (!Grabber.Exists() || !Grabbable.Exists())
            return;

        // The thing's own trigger counts only if it overrides the hand's. The warning does not
        // stop the grab.
        if ((Grabbable.OverrideGrabTrigger ? Grabbable.GrabTrigger : Grabber.GrabTrigger) == PLMGrabTrigger.Active)
        {
            Log.Warning($"{Grabber.Object.Name} and {Grabbable.Object.Name} GrabTrigger is set to Active. "
                + "The object will fall immediately if the user isn't holding the grab button.", this);
        }

        Grabbable.Transform.Position = Grabber.Transform.Position;
        Grabber.TryGrab(Grabbable, force: true);
    }
}
