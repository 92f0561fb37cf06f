namespace Verdane.Engine;

/// <summary>The engine's systems, in the order they are called within each point of the frame.</summary>
internal static class EngineSystems
{
    public static EngineSystem[] Create() =>
    [
        // Input
        new InputReader(),

        // Network
        new NetSystem(),

        // Physics
        new PhysicsSystem(),

        // Navigation
        new WalkWorld(),

        // Animation
        new AnimationSystem(),

        // UI
        new UiSystem(),

        // Rendering
        new RenderWorld(),

        // Audio
        new SoundSystem(),

        // Counters, once all others are done with the frame
        new CounterSystem(),
    ];
}
