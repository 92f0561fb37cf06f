/*
 * Picks a random clip for an enemy's voice by occasion, or for a blow by the surface struck or the
 * kind of damage. The two impact lookups share GetRandomSound, which logs a warning and returns
 * null on an empty list, while TryGetSound just returns false, so an occasion without clips passes
 * quietly.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Enemies;

/// <summary>The voice of one kind of enemy, and the sounds of hitting it.</summary>
public sealed class EnemySoundsContainer : DataAsset
{
    internal IReadOnlyList<SoundClip> rangedBloodSplashSounds = [];
    internal IReadOnlyList<SoundClip> meleeBloodSplashSounds = [];
    internal Dictionary<EnemySoundType, IReadOnlyList<SoundClip>> soundsByType = [];
    internal Dictionary<HitSurfaceType, IReadOnlyList<SoundClip>> soundsBySurface = [];

    public bool TryGetSound(EnemySoundType type, [NotNullWhen(true)] out SoundClip? clip)
    {
        clip = FindSoundByType(type) is { Count: > 0 } takes ? Rng.Pick(takes) : null;
        return clip is not null;
    }

    /// <summary>
    /// Only a surface with no entry falls back to the melee splashes. One entered with an empty
    /// list gives the warning and null.
    /// </summary>
    public SoundClip? GetSoundByImpactType(HitSurfaceType surface) =>
        GetRandomSound(soundsBySurface.GetValueOrDefault(surface, meleeBloodSplashSounds));

    public SoundClip? GetSoundByDamageType(DamageType type) =>
        GetRandomSound(type is DamageType.Arrow or DamageType.Bullet or DamageType.Explosion
            ? rangedBloodSplashSounds
            : meleeBloodSplashSounds);

    private IReadOnlyList<SoundClip>? FindSoundByType(EnemySoundType type) => soundsByType.GetValueOrDefault(type);

    private SoundClip? GetRandomSound(IReadOnlyList<SoundClip> takes)
    {
        if (takes.Count > 0)
            return Rng.Pick(takes);

        Log.Warning("Sounds list is empty!", this);
        return null;
    }
}
