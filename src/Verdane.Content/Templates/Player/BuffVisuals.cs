/*
 * Builds one particle effect for each displayed buff under the body's "Buffs" child and lists them
 * in a controller on the receiver's own object. Shown ties each effect to its buff type, so that
 * the start event plays it and the end event stops it.
 */
namespace Verdane.Content.Templates;

/// <summary>Makes a body, a player's or an enemy's, take buffs and show them to everybody.</summary>
internal static class BuffVisuals
{
    public static BuffsVFXController Add(BuffsEffectReceiver receiver, SceneObject body)
    {
        var holder = body.Child("Buffs");
        return receiver.Object.Add(new BuffsVFXController
        {
            buffsEffectReceiver = receiver,
            buffsVFXDataList =
            [
                Shown(BuffType.Bleed, BodyEffects.Bleeding(holder)),
                Shown(BuffType.Ignite, FireEffects.Burning(holder)),
                Shown(BuffType.AcidBurn, BodyEffects.Aura(holder, Palette.Toxic)),
                Shown(BuffType.Posioning, BodyEffects.Poisoned(holder)),
            ],
        });
    }

    private static BuffsVFXData Shown(BuffType type, ParticleEmitter effect)
    {
        // Inactive layers are included because a layer left to play on enable would show a buff
        // that nobody has.
        foreach (var layer in effect.Object.GetAllInChildren<ParticleEmitter>(includeInactive: true))
            layer.PlaysOnEnable = false;
        var data = new BuffsVFXData { BuffType = type, EffectRunTarget = EffectRunTarget.All };
        data.OnBuffStarted.Wire(effect.Play);
        data.OnBuffEnded.Wire(effect.Stop);
        return data;
    }
}
