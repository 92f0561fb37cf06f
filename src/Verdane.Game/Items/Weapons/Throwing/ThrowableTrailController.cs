/*
 * Shrinks the trail over roughly its own lifetime after a contact with the chosen tag. The trail
 * must be emitting, as EnableTrailEmitting makes it, or contacts are ignored. ResetTrail puts back
 * the lifetime read in OnCreate, also on disable, so the next throw starts with a full trail.
 */
namespace Verdane.Game.Items;

/// <summary>The trail of a thrown object, which shrinks away once the object has landed.</summary>
public sealed class ThrowableTrailController : Component
{
    [Wired] internal TrailVisual trail;
    internal float trailShrinkResolution = 10;
    internal GameTags shortenTrailActivationTag = GameTags.Terrian;

    private float defaultTrailTime;

    public void EnableTrailEmitting() => trail.IsEmitting = true;

    public void ResetTrail()
    {
        trail.IsEmitting = false;
        trail.Lifetime = defaultTrailTime;
    }

    protected override void OnCreate() => defaultTrailTime = trail.Lifetime;

    protected override void OnDisable() => ResetTrail();

    protected override void OnContactEnter(in Contact contact)
    {
        if (Object.IsActiveInHierarchy && trail.IsEmitting && contact.Other.Object.CompareTag(shortenTrailActivationTag))
            StartRoutine(Shrink(trail.Lifetime));
    }

    private IEnumerator<Wait> Shrink(float length)
    {
        // A lifetime of 1 at a resolution of 10 drops by 0.1 every 0.1 seconds.
        var step = length / trailShrinkResolution;
        for (; length > 0; length -= step)
        {
            trail.Lifetime = length;
            yield return Wait.Seconds(step);
        }

        trail.IsEmitting = false;
    }
}
