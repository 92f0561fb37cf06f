/*
 * Holds the parts of an arrow that the bow works with, and turns the arrow along its velocity
 * while it flies. Whoever shoots it sets the velocity first and Flying after, since a physics step
 * that finds it slow ends the flight, as do a grab and a contact.
 */
namespace Verdane.Game.Pellam;

public class PLMArrow : Component
{
    /// <summary>Where the string goes.</summary>
    [Wired] public Transform Notch { get; set; }

    public Vector3 NotchPointLocal { get; private set; }

    public Body Rigidbody { get; private set; } = null!;

    public PLMGrabbable Grabbable { get; private set; } = null!;

    /// <summary>The grip near the tip, for an arrow that lies on a bow.</summary>
    public PLMArrowPassthrough? ForwardGrabbable { get; private set; }

    /// <summary>A flying arrow points where it goes.</summary>
    public virtual bool Flying { get; set; }

    public void EnableForwardGrabbable() => ForwardGrabbable.OrNull()?.Enabled = true;

    public void DisableForwardGrabbable() => ForwardGrabbable.OrNull()?.Enabled = false;

    protected override void OnCreate()
    {
        // Read once, so a Notch that is moved later is not followed. The bow anchors its string
        // joint here.
        NotchPointLocal = Notch.LocalPosition;
        Rigidbody = Require<Body>();
        Grabbable = Require<PLMGrabbable>();
        Grabbable.Grabbed.Add((_, _) => Flying = false);
        ForwardGrabbable = GetInChildren<PLMArrowPassthrough>(includeInactive: true);
    }

    protected override void OnFrame()
    {
        if (Flying && Rigidbody.Velocity.Normalized is var heading && heading != Vector3.Zero)
            Transform.Forward = heading;
    }

    protected override void OnPhysicsStep()
    {
        // Both sides are squared: a speed of 0.9 gives 0.81 and ends the flight.
        if (Rigidbody.Velocity.LengthSquared() < 1)
            Flying = false;
    }

    protected override void OnContactEnter(in Contact contact) => Flying = false;
}
