namespace Verdane.Game.Foundation;

/// <summary>Plays an effect and returns it to the pool after a fixed time.</summary>
public sealed class TimeParticlePoolController : Component
{
    [Wired] internal ParticleEmitter particleSystem;
    internal float duration = 5;

    protected override void OnEnable()
    {
        particleSystem.Play();
        StartRoutine(MagazinePoolElementController.ReturnAfter(Object, duration));
    }

    protected override void OnDisable() => StopRoutines();
}
