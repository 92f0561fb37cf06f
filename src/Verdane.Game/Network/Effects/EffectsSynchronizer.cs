/*
 * Sends an effect's number and position to the whole room by remote call. Each peer looks the
 * number up in its own effects list, checks the sender's rate, then takes a pooled copy and plays
 * the sound. ResetEffect stays local and uses what that call recorded in lastPlayed.
 */
namespace Verdane.Game.Network;

/// <summary>Carries one-shot effects to every peer, which plays them from its own pool.</summary>
public sealed partial class EffectsSynchronizer : NetComponent
{
    /// <summary>More than a row of barrels sets off, and still no burden to draw.</summary>
    private const int MostInASecond = 20;

    internal List<EffectsData> effects = [];

    /// <summary>
    /// Holds the newest copy for each tag; an earlier one still playing can no longer be reset.
    /// </summary>
    private readonly Dictionary<EffectTag, SceneObject> lastPlayed = [];
    private readonly Dictionary<PlayerId, (int Second, int Count)> senders = [];

    public IReadOnlyList<EffectsData> Effects => effects;

    public void PlayAndSynchronizeEffect(int effectId, Vector3 position) => RPC_PlayParticlesEffect(effectId, position);

    public void ResetEffect(EffectTag effectTag)
    {
        if (lastPlayed.Remove(effectTag, out var copy) && copy is { IsDestroyed: false, IsActive: true })
            PrefabPoolController.Current?.DestroyPoolElement(copy);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.All, IsEffect = true)]
    public void RPC_PlayParticlesEffect(int effectId, Vector3 position)
    {
        // An unknown number is dropped before MayPlay, so it does not count against its sender.
        if (effects.Find(candidate => (int)candidate.EffectType == effectId) is not { } entry || !MayPlay(CallSender))
            return;

        lastPlayed[entry.EffectType] = PrefabPoolController.Instance.InstantiateFromPool(entry.Effect, position, Quaternion.Identity);
        entry.AudioEmiter.Transform.Position = position;
        entry.AudioEmiter.Play(entry.AudioClip);
    }

    private bool MayPlay(PlayerId sender)
    {
        // The count restarts with each whole second: in second 7 calls 1 to 20 pass and the 21st
        // is refused, then the first in second 8 counts as 1.
        var (now, known) = ((int)Time.Now, senders.GetValueOrDefault(sender));
        senders[sender] = known = (now, known.Second == now ? known.Count + 1 : 1);
        return known.Count <= MostInASecond;
    }

    /// <param name="AudioClip">Its takes.</param>
    public sealed record EffectsData(EffectTag EffectType, Template Effect, IReadOnlyList<SoundClip> AudioClip, AudioEmiter AudioEmiter);
}
