namespace Verdane.Game.World;

/// <summary>Has an engine rev as its car speeds up.</summary>
public sealed class EngineSound : Component
{
    private const float PitchPerMetrePerSecond = 0.09f;

    /// <summary>How much of its pitch an engine can gain or lose in a second.</summary>
    private const float Reaction = 0.5f;

    [Wired] internal SoundSource engine;
    [Wired] internal Body body;

    protected override void OnFrame() => engine.Pitch =
        Scalar.Approach(engine.Pitch, 1 + body.Velocity.Length() * PitchPerMetrePerSecond, Reaction * Time.Delta);
}
