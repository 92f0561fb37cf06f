/*
 * Plays a gun's sounds through the current SFXPlayer, with a clip picked at random from the list
 * of the action. OnStart adds the single clips to those lists, which are all that is read later,
 * except for OutOfAmmo, which is played directly. Magazine sounds also follow the events of the
 * ammo socket while this is enabled.
 */
namespace Verdane.Game.Pellam;

/// <summary>The sounds of a gun. Each action plays one of its variations.</summary>
public class PLMGunSounds : Component
{
    /// <summary>
    /// Lets the first magazine sound, whatever the cooldown.
    /// </summary>
    private float lastInsertion = float.NegativeInfinity;

    public SoundClip? Fired { get; set; }

    public SoundClip? OutOfAmmo { get; set; }

    public SoundClip? AmmoInserted { get; set; }

    public SoundClip? AmmoReleased { get; set; }

    public SoundClip? SlideBack { get; set; }

    public SoundClip? SlideForward { get; set; }

    public List<SoundClip> FiredVariations { get; set; } = [];

    public List<SoundClip> AmmoInsertedVariations { get; set; } = [];

    public List<SoundClip> AmmoReleasedVariations { get; set; } = [];

    public List<SoundClip> SlideBackVariations { get; set; } = [];

    public List<SoundClip> SlideForwardVariations { get; set; } = [];

    /// <summary>
    /// The pitch is drawn between this and 1, so at 1 it does not vary.
    /// </summary>
    public float minPitch { get; set; } = 1;

    public float minVolume { get; set; } = 1;

    public PLMSocket? ammoSocket { get; set; }

    /// <summary>Magazines that go in sooner after one another make one sound.</summary>
    public float ammoInsertionCooldown { get; set; }

    public virtual void PlayGunFire() => PlayVariation(FiredVariations);

    public virtual void PlayAmmoInserted() => PlayVariation(AmmoInsertedVariations);

    public virtual void PlayAmmoReleased() => PlayVariation(AmmoReleasedVariations);

    public virtual void PlayOutOfAmmo() => PlayClip(OutOfAmmo);

    public virtual void PlaySlideForward() => PlayVariation(SlideForwardVariations);

    public virtual void PlaySlideBack() => PlayVariation(SlideBackVariations);

    protected virtual void PlayVariation(List<SoundClip> variations)
    {
        if (variations.Count > 0)
            PlayClip(Rng.Pick(variations));
    }

    protected virtual void PlayClip(SoundClip? clip)
    {
        if (clip is not null)
            SFXPlayer.Current?.PlaySFX(clip, Object, Rng.Range(minPitch, 1), Rng.Range(minVolume, 1));
    }

    protected override void OnStart()
    {
        AddTo(FiredVariations, Fired);
        AddTo(AmmoInsertedVariations, AmmoInserted);
        AddTo(AmmoReleasedVariations, AmmoReleased);
        AddTo(SlideBackVariations, SlideBack);
        AddTo(SlideForwardVariations, SlideForward);
    }

    protected override void OnEnable()
    {
        ammoSocket?.Grabbed.Add(OnInserted);
        ammoSocket?.Released.Add(OnTakenOut);
    }

    protected override void OnDisable()
    {
        // Takes off what OnEnable put on, or each magazine would be handled twice after the next
        // enabling. The socket must be the same one in both.
        ammoSocket?.Grabbed.Remove(OnInserted);
        ammoSocket?.Released.Remove(OnTakenOut);
    }

    private static void AddTo(List<SoundClip> variations, SoundClip? clip)
    {
        // A clip that is already listed is not added again, which would double its chance.
        if (clip is not null && !variations.Contains(clip))
            variations.Add(clip);
    }

    private void OnInserted(PLMGrabberBase socket, PLMGrabbable magazine)
    {
        // Only a magazine that sounds restarts the wait: with a cooldown of 1, those at 0, 0.6 and
        // 1.2 seconds sound at 0 and 1.2.
        if (Time.Now - lastInsertion <= ammoInsertionCooldown)
            return;
        lastInsertion = Time.Now;
        PlayAmmoInserted();
    }

    private void OnTakenOut(PLMGrabberBase socket, PLMGrabbable magazine)
    {
        // A magazine destroyed in the socket leaves it silently.
        if (!magazine.BeingDestroyed)
            PlayAmmoReleased();
    }
}
