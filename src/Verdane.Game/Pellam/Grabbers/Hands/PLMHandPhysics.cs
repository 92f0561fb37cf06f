namespace Verdane.Game.Pellam;

/// <summary>The solid parts of a hand, and what they touch.</summary>
public class PLMHandPhysics : Component
{
    /// <summary>All but triggers, as of the last <see cref="SetupColliders"/>.</summary>
    public Collider[] HandColliders { get; private set; } = [];

    public Body? Rigidbody { get; private set; }

    public void SetupColliders() =>
        HandColliders = [.. Object.GetAllInChildren<Collider>().Where(static collider => !collider.IsTrigger)];

    public void DisableCollision() => Rigidbody?.DetectsCollisions = false;

    public void EnableCollision() => Rigidbody?.DetectsCollisions = true;

    public void SetAllToTrigger() => SetTriggers(true);

    public void ResetToNonTrigger() => SetTriggers(false);

    /// <summary>Has the hand pass through colliders, or touch them again.</summary>
    public void IgnoreCollision(Collider[] colliders, bool ignore)
    {
        foreach (var collider in colliders)
        {
            foreach (var own in HandColliders)
            {
                if (collider.Exists() && own.Exists())
                    PhysicsWorld.IgnorePair(own, collider, ignore);
            }
        }
    }

    protected override void OnCreate()
    {
        SetupColliders();
        Rigidbody = Get<Body>();
    }

    private void SetTriggers(bool areTriggers)
    {
        foreach (var collider in HandColliders)
            collider.IsTrigger = areTriggers;
    }
}
