namespace Verdane.Engine;

/// <summary>The engine's systems, in the order they are called within each point of the frame.</summary>
internal static class EngineSystems
{
    public static EngineSystem[] Create() =>
    [
        new InputReader(),
        new NetSystem(),
        new PhysicsSystem(),
        new WalkWorld(),
        new AnimationSystem(),
        new UiSystem(),
        new RenderWorld(),
        new SoundSystem(),

        // Last, once all others are done with the frame.
        new CounterSystem(),
    ];
}
