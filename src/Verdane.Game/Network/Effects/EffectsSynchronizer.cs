namespace Verdane.Game.Network;

/// <summary>Carries one-shot effects to every peer, which plays them from its own pool.</summary>
public sealed partial class EffectsSynchronizer : NetComponent
{
    internal List<EffectsData> effects = [];

    private readonly Dictionary<EffectTag, SceneObject> lastPlayed = [];

    public IReadOnlyList<EffectsData> Effects => effects;

    public void PlayAndSynchronizeEffect(int effectId, Vector3 position) => RPC_PlayParticlesEffect(effectId, position);

    public void ResetEffect(EffectTag effectTag)
    {
        if (lastPlayed.Remove(effectTag, out var copy) && copy is { IsDestroyed: false, IsActive: true })
            PrefabPoolController.Current?.DestroyPoolElement(copy);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_PlayParticlesEffect(int effectId, Vector3 position)
    {
        if (effects.Find(candidate => (int)candidate.EffectType == effectId) is not { } entry)
            return;

        lastPlayed[entry.EffectType] = PrefabPoolController.Instance.InstantiateFromPool(entry.Effect, position, Quaternion.Identity);
        entry.AudioEmiter.Transform.Position = position;
        entry.AudioEmiter.Play(entry.AudioClip);
    }

    public sealed record EffectsData(EffectTag EffectType, Template Effect, SoundClip AudioClip, AudioEmiter AudioEmiter);
}
