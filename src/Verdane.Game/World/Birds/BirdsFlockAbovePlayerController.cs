/*
 * Moves this object over the player each frame and recentres the current flock on its own place,
 * so a change of height reaches the birds as new goals around a new centre. Nightfall and dawn go
 * through ChangeTo to Swap, which raises the flock, clears the perches and then exchanges the two.
 * KeepAway overrides the height without touching the one that a swap has set.
 */
namespace Verdane.Game.World;

/// <summary>Keeps one flock above the local player, and swaps it for another at dusk and dawn.</summary>
public sealed class BirdsFlockAbovePlayerController : Component
{
    [Wired] internal Flock defaultFlock;
    [Wired] internal WorldCycle worldCycle;
    internal List<FlocksData> flocks = [];
    internal float waitTimeBetweenFlockSwap = 4;
    internal int animalsAmount = 10;

    /// <summary>The flock flies at the lower height, and rises out of sight to be swapped.</summary>
    internal MinMax<float> abovePlayerHeightRange = (8, 40);

    private Flock? currentFlock;
    private float targetFlockHeightAbovePlayer;
    private bool isKeptAway;

    public Flock GetFlock(DayNightType dayNightType) =>
        flocks.Find(data => data.DayNightType == dayNightType && data.SeasonEventType == SeasonEventDetector.CurrentSeasonType)?.Flock
        ?? defaultFlock;

    /// <summary>
    /// Goes by kind alone, whatever the hour or season, and takes the first match in the list.
    /// </summary>
    public Flock GetFlock(FlierKind kind) => flocks.Find(data => data.Flock.kind == kind)?.Flock ?? defaultFlock;

    public Vector3 GetFlockPosition() =>
        (PlayerIdentity.LocalPlayerInstance?.movementTransformRoot.Position ?? Vector3.Zero)
        + Vector3.Up * (isKeptAway ? abovePlayerHeightRange.Max : targetFlockHeightAbovePlayer);

    /// <summary>Has the flock rise out of sight while the player is in a house whose roof is off, where no bird would fly.</summary>
    public void KeepAway(bool keepAway)
    {
        isKeptAway = keepAway;
        Transform.Position = GetFlockPosition();
        // The centre has to move before Disperse, which picks new goals around it; otherwise the
        // birds would stay at the old height.
        currentFlock?.Recenter();
        if (keepAway)
            currentFlock?.Disperse();
    }

    protected override void OnCreate()
    {
        // A flock may be listed for several seasons and be the default too. Without Distinct it
        // would be filled once for each entry, with 20 animals instead of 10 for two.
        foreach (var flock in flocks.Select(data => data.Flock).Append(defaultFlock).Distinct())
        {
            flock.Object.SetActive(flock == defaultFlock);
            flock.AddBirds(animalsAmount);
        }

        currentFlock = defaultFlock;
        targetFlockHeightAbovePlayer = abovePlayerHeightRange.Min;
        worldCycle.OnNightStarted += OnNightStarted;
        worldCycle.OnNightEnded += OnNightEnded;
    }

    protected override void OnFrame()
    {
        Transform.Position = GetFlockPosition();
        currentFlock?.Recenter();
    }

    private void OnNightStarted() => ChangeTo(GetFlock(DayNightType.Night));

    private void OnNightEnded() => ChangeTo(GetFlock(DayNightType.Day));

    private void ChangeTo(Flock wanted)
    {
        // A swap under way is dropped. Until its end currentFlock is still the old one, so if that
        // is wanted again it only comes back down.
        StopRoutines();
        targetFlockHeightAbovePlayer = abovePlayerHeightRange.Min;
        if (wanted != currentFlock)
            StartRoutine(Swap(wanted));
    }

    private IEnumerator<Wait> Swap(Flock wanted)
    {
        targetFlockHeightAbovePlayer = abovePlayerHeightRange.Max;
        yield return Wait.Seconds(waitTimeBetweenFlockSwap);
        // With a wait of 4, perched birds are sent off after 4 seconds and have 4 more to get away
        // before their flock is switched off.
        BirdsLandingZoneManager.Current?.ScareAll();
        yield return Wait.Seconds(waitTimeBetweenFlockSwap);
        currentFlock?.Object.SetActive(false);
        wanted.Object.SetActive(true);
        currentFlock = wanted;
        targetFlockHeightAbovePlayer = abovePlayerHeightRange.Min;
    }

    public sealed record FlocksData(DayNightType DayNightType, SeasonEventType SeasonEventType, Flock Flock);
}
