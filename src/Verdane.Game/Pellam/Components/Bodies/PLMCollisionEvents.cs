/*
 * Measures each new contact, keeps the last and greatest values, and raises ThresholdMet when a
 * measure that CollisionType selects exceeds its threshold.
 */
namespace Verdane.Game.Pellam;

/// <summary>Tells of hard knocks.</summary>
public class PLMCollisionEvents : Component
{
    public WiredEvent ThresholdMet { get; } = new();

    public CollisionEventType CollisionType { get; set; }

    public float ForceThreshold { get; set; }

    public float VelocityThreshold { get; set; }

    public float LastImpulse { get; private set; }

    public float LastVelocity { get; private set; }

    public float MaxImpulse { get; private set; }

    public float MaxVelocity { get; private set; }

    protected override void OnContactEnter(in Contact contact)
    {
        // The values are stored before the event is raised, so its handlers can read this
        // contact's.
        LastImpulse = contact.Impulse.Length();
        LastVelocity = contact.RelativeVelocity.Length();
        MaxImpulse = MathF.Max(MaxImpulse, LastImpulse);
        MaxVelocity = MathF.Max(MaxVelocity, LastVelocity);
        // Each half is left out only for the opposite type, so ImpulseOrVelocity tests both, yet
        // raises one event. An impulse equal to the threshold is not enough.
        if ((CollisionType != CollisionEventType.Velocity && LastImpulse > ForceThreshold)
            || (CollisionType != CollisionEventType.Impulse && LastVelocity > VelocityThreshold))
        {
            ThresholdMet.Raise();
        }
    }
}
