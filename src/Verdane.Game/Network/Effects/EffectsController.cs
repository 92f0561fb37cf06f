namespace Verdane.Game.Network;

/// <summary>Plays an effect for the whole room.</summary>
public sealed class EffectsController : SceneSingleton<EffectsController>
{
    [Wired] internal EffectsSynchronizer effectsSynchronizer;

    public void PlayParticlesEffect(EffectTag effectType, Vector3 position) =>
        effectsSynchronizer.PlayAndSynchronizeEffect((int)effectType, position);

    /// <summary>Ends the effect on this peer only.</summary>
    public void ResetEffect(EffectTag effectTag) => effectsSynchronizer.ResetEffect(effectTag);
}
