/*
 * Waits releaseDelay seconds after each call and then emits one particle; disabling the component
 * stops the routines, so cases still waiting are not thrown.
 */
namespace Verdane.Game.Items;

/// <summary>Throws out one spent case shortly after a shot.</summary>
public sealed class CardridgeReleaseController : Component
{
    [Wired] internal ParticleEmitter cardridgeSystem;
    internal float releaseDelay;

    public void ReleaseCardride() => StartRoutine(Release());

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Release()
    {
        yield return Wait.Seconds(releaseDelay);
        cardridgeSystem.Emit(1);
    }
}
