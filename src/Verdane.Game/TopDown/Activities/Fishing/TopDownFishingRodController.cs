/*
 * Adds two timers to the base rod. A bite opens a short spell in which CanPullOutFish is true, and
 * the landing of the hook starts a watch on how far the rod has moved. TopDownFishingController
 * stops the first when the mini-game opens and the second when it reels in.
 */
namespace Verdane.Game.TopDown;

/// <summary>The top-down rod: a bite must be answered in time, and walking off breaks the line.</summary>
public sealed class TopDownFishingRodController : FishingRodController
{
    [Wired] internal Transform rodEnd;
    internal float fishEscapeDelay = 2;
    internal float maxMoveToBreakLine = 3;

    private Routine? fishEscape;
    private Routine? lineBreakCheck;

    public event Action? OnStopFishing;

    public bool CanPullOutFish { get; private set; }

    public bool ReachesWater(Vector3 target) => fishingRodCast.ReachesWater(target);

    public void CastHook(Vector3 target)
    {
        // Removed before it is added, so repeated casts leave one subscription and each landing
        // starts one check.
        fishingHook.OnHookLand -= StartLineBreakChecking;
        fishingHook.OnHookLand += StartLineBreakChecking;
        fishingRodCast.ForceCastHook(target);
    }

    public void PullOutHook(bool canPullOutFish)
    {
        if (canPullOutFish)
            InitializeFishRealBite();
        fishingHook.PullOutHook();
    }

    public void StopLineBreakChecking() => lineBreakCheck?.Stop();

    public void StopFishEscape() => fishEscape?.Stop();

    public override void StopFishing()
    {
        base.StopFishing();
        CanPullOutFish = false;
        fishingHook.OnHookLand -= StartLineBreakChecking;
        OnStopFishing?.Invoke();
    }

    protected override void Bite()
    {
        StopFishEscape();
        fishEscape = StartRoutine(LetFishEscape());
    }

    private IEnumerator<Wait> LetFishEscape()
    {
        fishingRPCsCaller?.SendRPCFishRealBite();
        CanPullOutFish = true;
        // Stopping the routine during this wait leaves CanPullOutFish true, as the lines below
        // don't run. Left alone, the fish is lost after 2 seconds by default and a new bite is
        // awaited.
        yield return Wait.Seconds(fishEscapeDelay);
        CanPullOutFish = false;
        fishingRPCsCaller?.SendRPCFishFakeBite();
        StartRandomDelayBite();
    }

    private void StartLineBreakChecking()
    {
        StopLineBreakChecking();
        lineBreakCheck = StartRoutine(BreakLineWhenFar(rodEnd.Position));
    }

    private IEnumerator<Wait> BreakLineWhenFar(Vector3 start)
    {
        // Compares with where the rod's end was at the landing, not with the path walked: pacing
        // about within 3 units, the default, keeps the line whole.
        yield return Wait.Until(() => Vector3.Distance(rodEnd.Position, start) > maxMoveToBreakLine);
        fishingHook.SendRPCResetHook();
    }
}
