/*
 * Checks when routines, delayed calls and awaited tasks run, and what stops them. The routines
 * belong to an Owner component, and most are built by Steps, which notes its beginning, its end
 * and its finally block in the journal; a finally without an end therefore means the routine was
 * stopped. Time moves only through Step, Run and RunUntil.
 */
namespace Verdane.Engine.Tests.Timing;

public class RoutineTests : EngineTest
{
    private readonly List<string> journal = [];
    private readonly Owner owner;

    /// <summary>
    /// xUnit makes a new instance for each test, so the owner and the journal start fresh.
    /// </summary>
    public RoutineTests() => owner = new SceneObject("Owner").Add<Owner>();

    [Fact]
    public void ARoutineRunsToItsFirstWaitAtOnceAndSharedWaitsHoldNoProgress()
    {
        var second = Wait.Seconds(1);
        owner.StartRoutine(Steps("a", second));
        Run(0.5f);
        owner.StartRoutine(Steps("b", second));
        Run(0.6f);
        // At 1.1 seconds a has waited its full second, but b, started at 0.5, only 0.6. Both share
        // one Wait, so the progress must be kept with the routine.
        Assert.Equal(["a begins", "b begins", "a ends", "a finally"], journal);
    }

    [Fact]
    public void DeactivationStopsNestedStepsButDisablingDoesNot()
    {
        var routine = owner.StartRoutine(Steps("outer", Wait.For(Steps("inner", Wait.Seconds(9)))));
        owner.Enabled = false;
        Step();
        Assert.True(routine.IsRunning);

        owner.Object.SetActive(false);
        // Stopping disposes of the inner steps before the outer ones, so their finally blocks run
        // in that order and neither reaches its end.
        Assert.Equal(["outer begins", "inner begins", "inner finally", "outer finally"], journal);
        Assert.True(owner.StartRoutine(Steps("late", Wait.Frame)).IsDone);
        AssertError("inactive");
    }

    [Fact]
    public void ARoutineMayDeactivateItsOwnObject()
    {
        owner.StartRoutine(SwitchOff());
        Step(3);
        Assert.Equal(["after"], journal);

        IEnumerator<Wait> SwitchOff()
        {
            yield return Wait.Frame;
            // The routine is running its own code here, so it carries on to the next yield and is
            // not resumed after it.
            owner.Object.SetActive(false);
            journal.Add("after");
            yield return Wait.Frame;
            journal.Add("never");
        }
    }

    [Fact]
    public void APausedGameHoldsScaledWaitsOnly()
    {
        // With the scale at zero, scaled time stands still while real time still advances by the
        // frames run.
        Time.Scale = 0;
        var scaled = owner.StartRoutine(Steps("a", Wait.Seconds(0.1f)));
        var real = owner.StartRoutine(Steps("b", Wait.RealSeconds(0.1f)));
        Run(1);
        Assert.Equal((false, true), (scaled.IsDone, real.IsDone));
    }

    [Fact]
    public void DelayedCallsFireOnInactiveObjectsUntilCancelled()
    {
        var ticks = 0;
        var ticking = owner.CallEvery(1, () => ticks++, firstDelay: 1);
        owner.Object.SetActive(false);
        // Calls fall due at 1 and 2 seconds although the object is inactive; the 2 seconds after
        // the cancel add none.
        Run(2.5f);
        ticking.Cancel();
        Run(2);
        Assert.Equal(2, ticks);
    }

    [Fact]
    public void AwaitsResumeInsideAFrame()
    {
        var (mainThread, resumedOnMainThread) = (Environment.CurrentManagedThreadId, false);
        Host.Run(async () =>
        {
            // The sleep ends on a pool thread, so the code after it gets back to this thread only
            // if the host brings it there.
            await Task.Run(() => Thread.Sleep(5));
            await Wait.Seconds(0.1f);
            resumedOnMainThread = Environment.CurrentManagedThreadId == mainThread;
        });
        RunUntil(() => resumedOnMainThread, timeout: 1e6f);
    }

    private IEnumerator<Wait> Steps(string name, Wait wait)
    {
        try
        {
            journal.Add($"{name} begins");
            yield return wait;
            journal.Add($"{name} ends");
        }
        finally
        {
            journal.Add($"{name} finally");
        }
    }

    private sealed class Owner : Component;
}
