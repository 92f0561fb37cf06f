/*
 * Runs the engine's life from start to quit. The constructor starts the process-wide services
 * first, then builds the stage and the systems. Step advances one frame: Simulate moves the game
 * on, with as many physics steps as are due, and Present draws and then clears up. Run and Step
 * both enter the main thread's context and put the caller's back afterwards; Broadcast goes
 * through Run, so pause, focus and quit hooks get the same context as a frame.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Engine;

/// <summary>Owns the frame. There is one at a time in a process, and it is the same with a window or without.</summary>
public sealed class EngineHost : IDisposable
{
    private readonly MainThread mainThread = new();
    private readonly Scheduler scheduler = new();
    private readonly Stage stage;
    private readonly EngineSystem[] systems;
    private bool isDisposed;

    public EngineHost(HostOptions options)
    {
        App.Start(options);
        Time.Reset(options.VirtualClock);
        Rng.Seed(options.Seed ?? Guid.NewGuid().GetHashCode());
        Preferences.Open(Path.Combine(options.DataFolder, "preferences.json"));
        stage = new Stage();
        systems = EngineSystems.Create();
    }

    /// <summary>The moment in each frame at which a window draws.</summary>
    public event Action? Drawing;

    /// <summary>Runs something outside a frame as if inside one, so that what it awaits resumes on the main thread.</summary>
    public void Run(Action action)
    {
        var outer = mainThread.Enter();
        try
        {
            action();
        }
        finally
        {
            // Put back even when the action throws, so the caller's own awaits do not go on
            // posting to the engine's thread queue.
            SynchronizationContext.SetSynchronizationContext(outer);
        }
    }

    /// <summary>Runs one frame that took <paramref name="elapsed"/> seconds.</summary>
    public void Step(float elapsed)
    {
        var outer = mainThread.Enter();
        try
        {
            FrameWatch.Tell(this, "between frames");
            Time.BeginFrame(elapsed);
            Simulate();
            Present();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outer);
        }
    }

    public void SetPaused(bool paused) => Broadcast(component => component.RunPaused(paused));

    public void SetFocused(bool focused) => Broadcast(component => component.RunFocused(focused));

    /// <summary>Quits: tells every component, those of closed windows too, then destroys everything.</summary>
    public void Dispose()
    {
        if (isDisposed)
            return;
        // Set before the teardown, so a quit hook that calls Dispose again returns at once.
        isDisposed = true;
        App.Quit();
        Broadcast(static component => component.RunQuit(), includeInactive: true);
        Run(stage.DestroyEverything);
        // Backwards through the creation order, so a system is disposed of before those created
        // ahead of it: CounterSystem goes first and InputReader last.
        for (var index = systems.Length - 1; index >= 0; index--)
            systems[index].Dispose();
        Preferences.Flush();
    }

    private void Simulate()
    {
        ForEachSystem(static system => system.BeginFrame());
        mainThread.RunPosted();
        stage.AdvanceLoads();
        stage.Dispatcher.RunStarts();

        // Runs zero, one or several times a frame, until no step is due. Component hooks come
        // before the systems' step, and routines waiting for the step resume after both.
        while (Time.NextPhysicsStep())
        {
            stage.Dispatcher.RunPhysicsStep();
            ForEachSystem(static system => system.PhysicsStep());
            scheduler.Resume(WaitKind.PhysicsStep);
        }

        ForEachSystem(static system => system.BeforeFrameHooks());
        stage.Dispatcher.RunFrame();
        scheduler.Resume(WaitKind.Frame);
        scheduler.FireCalls();
        ForEachSystem(static system => system.AfterFrameHooks());
        stage.Dispatcher.RunLateFrame();
    }

    private void Present()
    {
        stage.Dispatcher.RunBeforeRender();
        ForEachSystem(static system => system.BeforeDraw());
        Drawing?.Invoke();
        FrameWatch.Tell(this, "drawing");
        // Objects due for destruction still exist here, so a routine that waited for the end of
        // the frame can use them one last time.
        scheduler.Resume(WaitKind.EndOfFrame);
        stage.Destructions.DestroyDue();
        FrameWatch.Tell(this, "destroying");
        ForEachSystem(static system => system.EndFrame());
    }

    /// <summary>
    /// The compiler fills in work with the source text of the lambda, such as "static system =&gt;
    /// system.BeginFrame()", which tells FrameWatch which point of the frame was run.
    /// </summary>
    private void ForEachSystem(Action<EngineSystem> point, [CallerArgumentExpression(nameof(point))] string work = "")
    {
        foreach (var system in systems)
        {
            Callbacks.Run(point, system, system);
            FrameWatch.Tell(system, work);
        }
    }

    private void Broadcast(Action<Component> hook, bool includeInactive = false) => Run(() =>
    {
        foreach (var component in Stage.FindAll<Component>(includeInactive))
        {
            // Checked just before each call, since a hook may have destroyed a component that
            // comes later in the walk.
            if (component is { WasCreated: true, IsDestroyed: false })
                hook(component);
        }
    });
}
