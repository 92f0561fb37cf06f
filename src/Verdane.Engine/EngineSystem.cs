namespace Verdane.Engine;

/// <summary>One area of the engine, called at fixed points of the frame. Each host makes its own and disposes of it.</summary>
public abstract class EngineSystem : IDisposable
{
    /// <summary>Before anything of the game runs.</summary>
    public virtual void BeginFrame() { }

    /// <summary>After the components' physics-step hooks; <see cref="Time.Delta"/> is the step's length.</summary>
    public virtual void PhysicsStep() { }

    /// <summary>After the physics steps, before the frame hooks.</summary>
    public virtual void BeforeFrameHooks() { }

    /// <summary>After the frame hooks and routines, before the late-frame hooks.</summary>
    public virtual void AfterFrameHooks() { }

    /// <summary>After the late-frame and before-render hooks: the last word before the picture is drawn.</summary>
    public virtual void BeforeDraw() { }

    /// <summary>After drawing and after the frame's destroys.</summary>
    public virtual void EndFrame() { }

    /// <summary>After every object is destroyed.</summary>
    public virtual void Dispose() { }
}
