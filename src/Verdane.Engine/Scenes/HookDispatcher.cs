/*
 * Keeps components that still await their start hook apart from those in the four per-frame lists.
 * Add puts a component in one place or the other, and RunStarts moves it on once it has started.
 * Each per-frame pass runs the pending starts first, then calls its hook through a struct type
 * argument.
 */
namespace Verdane.Engine.Scenes;

/// <summary>Starts components and runs their per-frame hooks.</summary>
internal sealed class HookDispatcher
{
    /// <summary>
    /// The numbers index a component's Slots, so each list needs its own, from 0 to 3.
    /// </summary>
    private readonly HookList physicsStep = new(0);
    private readonly HookList frame = new(1);
    private readonly HookList lateFrame = new(2);
    private readonly HookList beforeRender = new(3);
    private List<Component> unstarted = [];
    private List<Component> starting = [];

    public void Add(Component component)
    {
        var kind = component.Kind;
        if (!component.WasStarted && kind.Has(Hooks.Start))
        {
            // No per-frame hook may run before the start hook, so RunStarts calls Add again
            // afterwards.
            unstarted.Add(component);
            return;
        }

        if (kind.Has(Hooks.PhysicsStep))
            physicsStep.Add(component);
        if (kind.Has(Hooks.Frame))
            frame.Add(component);
        if (kind.Has(Hooks.LateFrame))
            lateFrame.Add(component);
        if (kind.Has(Hooks.BeforeRender))
            beforeRender.Add(component);
    }

    /// <summary>
    /// Leaves the unstarted list alone: RunStarts skips what is no longer live. Removing from a
    /// list that does not hold the component does nothing.
    /// </summary>
    public void Remove(Component component)
    {
        physicsStep.Remove(component);
        frame.Remove(component);
        lateFrame.Remove(component);
        beforeRender.Remove(component);
    }

    public void RunStarts()
    {
        // A start hook may bring further components alive. They gather in the other list, since
        // this one is being enumerated, and the next round starts them before the pass begins.
        while (unstarted.Count > 0)
        {
            (starting, unstarted) = (unstarted, starting);
            Activation.SortByRunOrder(starting);
            foreach (var component in starting)
            {
                // A component that was disabled and enabled again before its start is queued
                // twice; the second entry stops here.
                if (!component.IsLive || component.WasStarted)
                    continue;
                component.RunStart();
                // The start hook may have disabled or destroyed its own component.
                if (component.IsLive)
                    Add(component);
                FrameWatch.Tell(component, "start");
            }

            starting.Clear();
        }
    }

    public void RunPhysicsStep() => Run<PhysicsStepCall>(physicsStep);

    public void RunFrame() => Run<FrameCall>(frame);

    public void RunLateFrame() => Run<LateFrameCall>(lateFrame);

    public void RunBeforeRender() => Run<BeforeRenderCall>(beforeRender);

    private void Run<TCall>(HookList list) where TCall : struct, HookList.ICall
    {
        RunStarts();
        // Chosen once per pass, so the plain loop makes no check for each component.
        if (FrameWatch.IsOn)
            list.Run<WatchedCall<TCall>>();
        else
            list.Run<TCall>();
    }

    private struct PhysicsStepCall : HookList.ICall
    {
        public static void Call(Component component) => component.RunPhysicsStep();
    }

    private struct FrameCall : HookList.ICall
    {
        public static void Call(Component component) => component.RunFrame();
    }

    private struct LateFrameCall : HookList.ICall
    {
        public static void Call(Component component) => component.RunLateFrame();
    }

    private struct BeforeRenderCall : HookList.ICall
    {
        public static void Call(Component component) => component.RunBeforeRender();
    }

    private struct WatchedCall<TCall> : HookList.ICall where TCall : struct, HookList.ICall
    {
        public static void Call(Component component)
        {
            TCall.Call(component);
            FrameWatch.Tell(component, typeof(TCall).Name);
        }
    }
}
