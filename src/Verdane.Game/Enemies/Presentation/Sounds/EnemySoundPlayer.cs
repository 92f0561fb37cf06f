/*
 * Plays an enemy's voice on one source and its wounds and blows on another. Most cries go through
 * PlayClip, which asks whether the death cry has begun, whether enough time has passed and whether
 * the enemy is near enough to be heard in the crowd. Headshots go round it with a timer of their
 * own. Chorus is shared by all instances and holds the enabled ones, against which nearness is
 * judged.
 */
namespace Verdane.Game.Enemies;

/// <summary>An enemy's voice, which does not talk over itself, and the sounds of its wounds.</summary>
public sealed class EnemySoundPlayer : Component
{
    /// <summary>How many of a crowd cry at once. More would drown the guns, and could not be told apart.</summary>
    private const int LargestChorus = 4;

    private static readonly List<EnemySoundPlayer> Chorus = [];

    [Wired] internal EnemySoundsContainer enemySoundsContainer;
    [Wired] internal SoundSource defaultEnemyAudio;
    [Wired] internal SoundSource bloodSplashAudio;

    /// <summary>What is not listed plays at full volume.</summary>
    internal List<SoundVolume> listsOfVolume = [];
    internal float MinTimeToNextIdleSound = 8;
    internal float MaxTimeToNextIdleSound = 20;

    private readonly Dictionary<EnemySoundType, float> soundsVolume = [];
    private float lastClipTime;
    private float lastHeadshotTime;
    private float nextMoanTime;
    private bool playingDeath;

    public float CurrentClipLength => defaultEnemyAudio.Clip?.Length ?? 0;

    /// <summary>
    /// Forcing skips only the wait. It overrides neither the death cry nor the limit on the crowd.
    /// </summary>
    public void PlayClip(EnemySoundType type, bool shouldBeForced = false)
    {
        if (playingDeath || !enemySoundsContainer.TryGetSound(type, out var clip))
            return;

        // The wait is as long as the clip about to play: 2 seconds after the last cry, a clip of 3
        // seconds is refused and one of 1 second may play.
        if (!shouldBeForced && Time.Now - lastClipTime <= clip.Length)
            return;

        // Set before the crowd is checked, so an enemy that is kept silent waits as if it had
        // cried.
        SetSoundsTimes();
        if (IsWarningOrDeath(type) || IsAmongNearest())
            Play(type, clip);
    }

    public void PlayDeathClip()
    {
        // Cuts off whatever the voice is saying. The flag has to be set after PlayClip, which
        // would otherwise refuse the death cry too. It then blocks later cries until OnEnable
        // clears it for the next life.
        defaultEnemyAudio.Stop();
        PlayClip(EnemySoundType.death, shouldBeForced: true);
        playingDeath = true;
    }

    public void PlayScreamClip() => PlayClip(EnemySoundType.alertedScream);

    public void PlayAttackClip() => PlayClip(EnemySoundType.attack, shouldBeForced: true);

    public void PlayChargeAttackClip() => PlayClip(EnemySoundType.chargeAttack, shouldBeForced: true);

    /// <summary>
    /// Does not ask PlayClip, so it can still sound after the death cry has begun, and however many
    /// others are crying. Only its own last start holds it back.
    /// </summary>
    public void PlayHeadshotClip()
    {
        if (!enemySoundsContainer.TryGetSound(EnemySoundType.headshot, out var clip) || Time.Now - lastHeadshotTime <= clip.Length)
            return;

        Play(EnemySoundType.headshot, clip);
        lastHeadshotTime = Time.Now;
    }

    /// <summary>
    /// A surface other than Default takes precedence over the damage type.
    /// </summary>
    public void PlayEnemyImpactSound(DamageType damageType, HitSurfaceType surface) =>
        bloodSplashAudio.PlayOnce(surface == HitSurfaceType.Default
            ? enemySoundsContainer.GetSoundByDamageType(damageType)
            : enemySoundsContainer.GetSoundByImpactType(surface));

    /// <summary>The sound of its blow landing on a player.</summary>
    public void PlayAttackSound()
    {
        if (enemySoundsContainer.TryGetSound(EnemySoundType.bloodSplash, out var clip))
            bloodSplashAudio.PlayOnce(clip);
        else
            Log.Error("There is no bloodSplashAudio or enemyBloodSplashSounds.Length < 0!", this);
    }

    public void SetSoundsTimes() => lastClipTime = Time.Now;

    public void PostponeMoan() => nextMoanTime = Time.Now + Rng.Range(MinTimeToNextIdleSound, MaxTimeToNextIdleSound);

    /// <summary>
    /// Meant to be called repeatedly. The next time is drawn even if PlayClip refused, so a
    /// suppressed moan is skipped, not made up for. Without an earlier PostponeMoan the first call
    /// may moan at once, as nextMoanTime starts at zero.
    /// </summary>
    public void MoanNowAndThen()
    {
        if (Time.Now <= nextMoanTime)
            return;

        PlayClip(EnemySoundType.idle);
        PostponeMoan();
    }

    protected override void OnCreate()
    {
        // If a type is listed twice, the later volume wins.
        foreach (var (soundType, volume) in listsOfVolume)
            soundsVolume[soundType] = volume;

        // Makes the first unforced cry wait for its own length after creation.
        SetSoundsTimes();
    }

    protected override void OnEnable()
    {
        playingDeath = false;
        Chorus.Add(this);
    }

    /// <summary>
    /// The list is static, so an enemy left in it would outlive its use and still be asked for its
    /// position.
    /// </summary>
    protected override void OnDisable() => Chorus.Remove(this);

    /// <summary>What the player has to hear from each of them.</summary>
    private static bool IsWarningOrDeath(EnemySoundType type) =>
        type is EnemySoundType.attack or EnemySoundType.chargeAttack or EnemySoundType.death;

    /// <summary>
    /// Counts the others that are sounding now and are no farther from the listener. With three of
    /// them this one cries as the fourth, and with four it keeps silent. Equal distances count as
    /// nearer, and squared ones are enough for comparing. Without a listener there is nothing to
    /// rank by, so the answer is yes.
    /// </summary>
    private bool IsAmongNearest()
    {
        if (SoundListener.Current?.Transform.Position is not { } ears)
            return true;

        var (distance, nearer) = (Vector3.DistanceSquared(Transform.Position, ears), 0);
        foreach (var other in Chorus)
        {
            if (other != this && other.defaultEnemyAudio.IsPlaying && Vector3.DistanceSquared(other.Transform.Position, ears) <= distance)
                nearer++;
        }

        return nearer < LargestChorus;
    }

    private void Play(EnemySoundType type, SoundClip clip) => defaultEnemyAudio.PlayOnce(clip, soundsVolume.GetValueOrDefault(type, 1));

    public sealed record SoundVolume(EnemySoundType SoundType, float Volume);
}
