/*
 * Lists the room's one-shot effects, each as a tag with the template that builds it and the sounds
 * to go with it. Effect turns a particle builder into a template that carries a pool element and a
 * timer. The sounds are not part of the template; they travel beside it in the tuple.
 */
namespace Verdane.Content.Templates;

/// <summary>The one-shot effects that the whole room sees and hears.</summary>
internal static class SharedEffects
{
    public static readonly (EffectTag Tag, Template Effect, SoundClip[] Takes)[] All =
    [
        Effect(EffectTag.LevelUp, BodyEffects.LevelUp, [NoticeSounds.LevelUp]),
        Effect(EffectTag.Consumable, BodyEffects.Consume, [NoticeSounds.Heal]),
        Effect(EffectTag.DropObject, WorldEffects.DropPuff, [UiSounds.DropItem]),
        Effect(EffectTag.MolotovExplosion, FireEffects.MolotovExplosion, [ExplosionSounds.Molotov], FireEffects.ScorchedSeconds),
        Effect(EffectTag.LandmineExplosion, FireEffects.MineExplosion, [ExplosionSounds.Landmine], FireEffects.ScorchedSeconds),
        Effect(EffectTag.GranadeExplosion, FireEffects.GrenadeExplosion, ExplosionSounds.Grenade, FireEffects.ScorchedSeconds),
        Effect(EffectTag.BarrelExplosion, FireEffects.BarrelExplosion, [ExplosionSounds.Barrel], FireEffects.ScorchedSeconds),
        Effect(EffectTag.MuzzleFlash, owner => ShotEffects.MuzzleFlash(owner), [FirearmSounds.Pistol[0]]),
        Effect(EffectTag.Burning, FireEffects.Burning, [FireSounds.Ignite]),
        Effect(EffectTag.Baking, FireEffects.Frying, [FireSounds.Frying]),
    ];

    /// <summary>
    /// Effects last 5 unless told otherwise; the explosions pass ScorchedSeconds instead, so that
    /// their scorch marks are not cut short.
    /// </summary>
    private static (EffectTag, Template, SoundClip[]) Effect(
        EffectTag tag, Func<SceneObject, ParticleEmitter> addParticles, SoundClip[] takes, float seconds = 5)
    {
        // The tag becomes part of the name, as in "SharedBurningEffect", so a tag listed twice
        // would give two templates the same name.
        var template = new Template($"Shared{tag}Effect", root =>
        {
            root.Add(new PrefabPoolElementController());
            root.Add(new TimeParticlePoolController { particleSystem = addParticles(root), duration = seconds });
        });
        return (tag, template, takes);
    }
}
