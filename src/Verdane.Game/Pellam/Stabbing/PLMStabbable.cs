/*
 * Keeps the blades that are in an object and passes their events on. PLMStabber calls the On
 * methods when a stab begins, becomes full or ends, and the list is changed before the event is
 * raised, so listeners see the new state.
 */
namespace Verdane.Game.Pellam;

/// <summary>Something with its own way of being stabbed.</summary>
public class PLMStabbable : Component
{
    private Vector3 previousPosition;

    public PLMStabEvent Stabbed { get; } = new();

    public PLMStabEvents UnStabbed { get; } = new();

    public PLMStabEvents FullStabbed { get; } = new();

    public PLMStabbableSettings Settings { get; set; } = null!;

    /// <summary>The blades in it.</summary>
    public List<PLMStabber> Stabbers { get; } = [];

    public bool IsStabbed => Stabbers.Count > 0;

    public Vector3 Velocity { get; private set; }

    protected override void OnCreate()
    {
        Settings ??= new PLMStabbableSettings();
        previousPosition = Transform.Position;
    }

    protected override void OnPhysicsStep()
    {
        // Blades that are no longer live are dropped here without an event.
        Stabbers.RemoveAll(static blade => !blade.IsLive);
        // Taken from the distance moved since the last step. PLMStabber gives it to the struck
        // body when a stab begins, in place of the speed the impact left.
        Velocity = (Transform.Position - previousPosition) / Time.Delta;
        previousPosition = Transform.Position;
    }

    protected internal virtual void OnStabberEnter(StabArgs args)
    {
        Stabbers.Add(args.Stabber);
        Stabbed.Raise(args);
    }

    protected internal virtual void OnStabberExit(PLMStabber stabber)
    {
        Stabbers.Remove(stabber);
        UnStabbed.Raise(stabber, this);
    }

    protected internal virtual void OnFullStabReached(PLMStabber stabber) => FullStabbed.Raise(stabber, this);
}
