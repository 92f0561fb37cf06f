/*
 * Keeps bullets that have ended their flight on a stack and lends them out again before it makes
 * new ones. A tracker gives itself back through Release when it arrives or its time runs out.
 */
namespace Verdane.Game.Pellam;

/// <summary>Lends guns the bullets that are seen to fly.</summary>
public sealed class BulletTrackerPoolController : SceneSingleton<BulletTrackerPoolController>
{
    internal int defaultCapacity = 10;
    internal int maxSize = 250;
    [Wired] internal Template bulletPrefab;

    private Stack<PLMBulletTracker> idle = null!;

    public PLMBulletTracker Get()
    {
        while (idle.TryPop(out var tracker))
        {
            if (!tracker.Exists())
                continue;
            tracker.SetAllActive(true);
            return tracker;
        }

        return Object.Child(bulletPrefab).Require<PLMBulletTracker>();
    }

    public void Release(PLMBulletTracker tracker)
    {
        tracker.SetAllActive(false);
        // Only idle bullets are bounded: with 250 waiting, the next is destroyed, however many are
        // flying.
        if (idle.Count < maxSize)
            idle.Push(tracker);
        else
            tracker.Object.Destroy();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        idle = new Stack<PLMBulletTracker>(defaultCapacity);
    }
}
