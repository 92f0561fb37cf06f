namespace Verdane.Game.Foundation;

/// <summary>Plays an effect and returns it to the pool when it has ended.</summary>
public class StandardParticlePoolController : Component
{
    [Wired] internal ParticleEmitter particleSystem;

    protected virtual bool MayReturn => true;

    protected override void OnEnable() => particleSystem.Play();

    protected override void OnFrame()
    {
        if (MayReturn && !particleSystem.IsPlaying)
            PrefabPoolController.Instance.DestroyPoolElement(Object);
    }
}
