namespace Verdane.Headset;

/// <summary>Tells whether a hand still holds the same thing, without keeping that, and the scene it was in, in memory.</summary>
internal sealed class LastHeld
{
    private readonly WeakReference<PLMGrabbable?> last = new(null);

    /// <summary>Whether it is another thing than the last time.</summary>
    public bool Changes(PLMGrabbable? now)
    {
        last.TryGetTarget(out var before);
        last.SetTarget(now);
        return now != before;
    }
}
