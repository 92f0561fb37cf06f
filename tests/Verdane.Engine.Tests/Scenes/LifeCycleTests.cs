/*
 * Pins down the order in which components receive their hooks as objects are activated, destroyed,
 * loaded with a scene, unloaded or shut down with the host. Probes write "name.hook" into the
 * shared journal, and a test may hang an action on a probe to interfere in the middle of a hook.
 * Adding a component to an active object wakes it at once, whereas start and frame hooks wait for
 * Step. AssertJournal compares and then empties the journal, so each check covers only what
 * happened since the one before.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Engine.Tests.Scenes;

public class LifeCycleTests : EngineTest
{
    private readonly List<string> journal = [];

    [Fact]
    public void APooledObjectIsCreatedAndStartedOnce()
    {
        var parent = new SceneObject("Parent").Inactive();
        parent.Child("Child").Add(new Probe("a", journal));
        // A disabled component is still created with its object, but gets no enable, start or
        // frame.
        parent.Add(new Probe("off", journal) { Enabled = false });
        Step();
        AssertJournal("");

        parent.SetActive(true);
        AssertJournal("off.create a.create a.enable");
        Step();
        // Switching off and on again between frames repeats disable and enable, but neither create
        // nor start.
        parent.SetActive(false);
        parent.SetActive(true);
        Step();
        AssertJournal("a.start a.frame a.disable a.enable a.frame");
    }

    [Fact]
    public void DestroyWaitsForTheEndOfTheFrameAndThenTestsAsGone()
    {
        var victim = new SceneObject("Victim");
        var probe = victim.Child("Child").Add(new Probe("a", journal));
        object[] references = [victim, probe, probe.Transform];
        victim.Destroy();
        // Destroy only marks the object, so the references hold until the frame ends. The step
        // below still gives the probe its start and frame before it is torn down.
        Assert.All(references, reference => Assert.True(reference.Exists()));

        Step();
        AssertJournal("a.create a.enable a.start a.frame a.disable a.destroy");
        Assert.All(references, reference => Assert.False(reference.Exists()));
        Assert.Null(Stage.Find<Probe>(includeInactive: true));
    }

    [Fact]
    public void WhatNeverWokeIsStillToldToGiveBackWhatItTook()
    {
        var window = new SceneObject("Closed").Inactive();
        // The first row sits in an inactive window and never wakes; the second wakes as it is
        // added. Both must be told exactly once.
        var rows = new[] { window.Child("Row").Add(new Borrower()), new SceneObject("Row").Add(new Borrower()) };
        window.DestroyNow();
        rows[1].Object.DestroyNow();
        Assert.Equal([1, 1], rows.Select(row => row.TimesReturned));
    }

    [Fact]
    public void HooksMayThrowOrRemoveOthersWithoutUpsettingTheFrame()
    {
        var probes = "abcd".Select(name => new SceneObject($"{name}").Add(new Probe($"{name}", journal))).ToList();
        Step();
        journal.Clear();
        probes[0].Hooked = hook => throw new InvalidOperationException($"Broken {hook}");
        // Probe b removes c before c has had its turn, so c gets no frame hook, while d still
        // does.
        probes[1].Hooked = _ => probes[2].Object.DestroyNow();

        Step();
        AssertJournal("a.frame b.frame c.disable c.destroy d.frame");
        AssertError("Broken frame");
        // The hook would throw again on whatever a receives next, such as its disable.
        probes[0].Hooked = null;
    }

    [Fact]
    public void WhatADestroyHookLetsGoOfLivesOn()
    {
        var parent = new SceneObject("Hand");
        var child = parent.Child("Lamp");
        child.Add(new Probe("b", journal));
        // On hooks before destroy this sets the parent the child already has; on destroy it frees
        // the child.
        parent.Add(new Probe("a", journal) { Hooked = hook => child.SetParent(hook == "destroy" ? null : parent) });
        Step();
        journal.Clear();

        parent.DestroyNow();
        Step();
        // The lamp is disabled with its parent, then enabled again once it is free. It gets no
        // second create or start, as it had both before.
        AssertJournal("a.disable b.disable a.destroy b.enable b.frame");
    }

    [Fact]
    public void AnObjectThatSwitchesItselfOffWhileCreatedIsNotEnabled()
    {
        // The hook runs during create and switches the root off, so enable must be skipped, and
        // with it start, frame and a matching disable.
        new Template("Shy", root => root.Add(new Probe("a", journal) { Hooked = _ => root.SetActive(false) })).Instantiate();
        Step();
        AssertJournal("a.create");
    }

    [Fact]
    public void ASceneWakesWholeWithEarlyTypesFirstAndQuitsBeforeItIsDestroyed()
    {
        Stage.Define(new SceneDefinition("Level", scene =>
        {
            scene.Child("A").Add(new Probe("a", journal));
            // B is added last but has the early type, so it goes first in create, start and frame.
            // Create and enable run as a pair for each component, while start waits until the
            // whole scene is awake.
            scene.Child("B").Add(new EarlyProbe("b", journal));
        }));
        Stage.LoadNow("Level");
        Step();
        AssertJournal("b.create b.enable a.create a.enable b.start a.start b.frame a.frame");
        Host.Dispose();
        // Both probes hear of the quit before either is disabled, so a quit hook still finds the
        // scene whole.
        AssertJournal("a.quit b.quit b.disable a.disable a.destroy b.destroy");
    }

    [Fact]
    public void AQuitReachesClosedWindowsButNotThoseThatNeverOpened()
    {
        new SceneObject("Unopened").Inactive().Add(new Probe("b", journal));
        new SceneObject("Closed").Add(new Probe("a", journal)).Object.SetActive(false);
        Host.Dispose();
        // The closed object was created, so it hears the quit, but it is already disabled and is
        // not disabled again. The unopened one was never created and hears nothing, not even
        // destroy.
        AssertJournal("a.create a.enable a.disable a.quit a.destroy");
    }

    [Fact]
    public void AHeldLoadStopsAtNineTenthsAndThenReplacesAllButWhatIsKept()
    {
        var (kept, doomed) = (new SceneObject("Kept"), new SceneObject("Doomed"));
        kept.KeepAcrossScenes();
        // Starts as true so that the check fails if the hook never runs. Each hook overwrites it,
        // which leaves the value seen by the last one, during destroy.
        var wasLoadedWhileUnloading = true;
        doomed.Add(new Probe("a", journal)).Hooked = _ => wasLoadedWhileUnloading = doomed.Scene!.IsLoaded;
        // Preparation reports itself complete, yet the load shows only 0.9 because activation is
        // held.
        Stage.Define(new SceneDefinition("Next", scene => scene.Child("Root")) { Prepare = report => report(1) });

        var load = Stage.Load("Next");
        load.HoldActivation = true;
        Step(10);
        Assert.Equal((0.9f, false, false), (load.Progress, load.IsDone, Stage.FindScene("Next")!.IsLoaded));

        load.HoldActivation = false;
        Step();
        Assert.Equal((true, "Next"), (load.IsDone, Stage.ActiveScene.Name));
        Assert.Equal((true, false, false), (kept.Exists(), doomed.Exists(), wasLoadedWhileUnloading));
    }

    [Fact]
    public void ASceneThatIsLeftWhileItLoadsUnloadsOnceItIsThere()
    {
        Stage.Define(new SceneDefinition("Cave", scene => scene.Child("Rock").Add(new Probe("a", journal))));
        Stage.Load("Cave", SceneLoadMode.Additive);
        var cave = Stage.FindScene("Cave")!;
        // The load has not finished, so the unload has to queue behind it. A second request for
        // the same scene gets null.
        var unload = Stage.Unload(cave)!;
        Assert.Null(Stage.Unload(cave));

        Step(5);
        Assert.Equal((true, null), (unload.IsDone, Stage.FindScene("Cave")));
        // The scene wakes fully and runs two frames before it goes, so its probe sees a complete
        // life rather than a broken one.
        AssertJournal("a.create a.enable a.start a.frame a.frame a.disable a.destroy");
    }

    [Fact]
    public void AStaleReferenceDoesNotKeepTheRestOfAnUnloadedSceneInMemory()
    {
        var town = new SceneObject("Town");
        var stale = town.Child("Door");
        var neighbour = WeakChildOf(town);
        Stage.Define(new SceneDefinition("Next", _ => { }));
        Stage.LoadNow("Next");
        Step();

        GC.Collect();
        // Town and its door are still referenced here, so the house can only be collected if town
        // has let go of its children. The door keeps its parent but no longer has a scene.
        Assert.False(neighbour.IsAlive);
        Assert.Equal((town, null), (stale.Parent, stale.Scene));

        // Kept out of line so that no leftover local in the test's own stack frame holds the child
        // alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference WeakChildOf(SceneObject parent) => new(parent.Child("House"));
    }

    [Fact]
    public void InstantiatingAComponentOfAPrototypeGivesItsCounterpart()
    {
        var template = new Template("Pair", root =>
        {
            root.Child("First").Add(new Probe("a", journal));
            root.Child("Second").Add(new Probe("b", journal));
        });
        // The prototype is built but not live, so its probes write nothing to the journal.
        var original = template.Prototype.Find("Second")!.Require<Probe>();
        AssertJournal("");

        var copy = original.Instantiate();
        Assert.Equal(("Second", true), (copy.Object.Name, copy.IsLive));
        Assert.False(original.IsLive);
    }

    /// <summary>
    /// Emptying the journal is part of the check: the next call sees only later hooks.
    /// </summary>
    private void AssertJournal(string expected)
    {
        Assert.Equal(expected, string.Join(' ', journal));
        journal.Clear();
    }

    private sealed class Borrower : Component
    {
        public int TimesReturned { get; private set; }

        protected override void OnDiscard() => TimesReturned++;
    }

    /// <summary>
    /// Behaves like Probe; only the run order differs, which lets a test tell type order from the
    /// order of adding.
    /// </summary>
    [RunOrder(RunOrderAttribute.Early)]
    private sealed class EarlyProbe(string name, List<string> journal) : Probe(name, journal);
}
