/*
 * Keeps a list of the layers that may sound next. Play and Stop, called as zones are entered and
 * left, go through SetupSound and DesetupSound, which add layers to the list or take them off.
 * OnFrame picks from it at random, plays the pick and drops it, and the layer's own event puts it
 * back after its cooldown.
 */
namespace Verdane.Game.World;

/// <summary>Switches ambient layers by area, and every so often starts one of those that are ready.</summary>
public sealed class AmbientSoundsController : SceneSingleton<AmbientSoundsController>
{
    internal List<Ambient> allAmbientSounds = [];

    /// <summary>How many frames lie between two looks at what can be heard.</summary>
    internal int refreshTime = 50;

    private readonly List<Ambient> readyAmbientSounds = [];
    private FrequencyChecker frequencyCheck = null!;

    public static bool ShouldAmbientBeExcluded(Ambient ambient, AmbientTypesInArea toExclude) =>
        toExclude.Overlaps(ambient.AmbientSoundEnabler.ToEnable);

    public void Play(AmbientArea area, List<SpatialTiedAmbientType>? spatialTiedAmbientTypes = null)
    {
        foreach (var ambient in FindAmbientsToEnable(area))
        {
            var (own, silenced) = ambient.AmbientSoundEnabler;
            // Silencing comes first, so that a layer whose own area and type match what it
            // silences still ends up on. A default ToDisable has no bits set and silences nothing.
            FindAmbientsToDisable(silenced).ForEach(DesetupSound);
            SetupSound(ambient, spatialTiedAmbientTypes?.Find(tied => tied.Type == own.Type)?.PossibleLocations);
        }
    }

    public void Stop(AmbientArea area)
    {
        foreach (var ambient in FindAmbientsToEnable(area))
        {
            DesetupSound(ambient);
            // No places are given here, so these layers return with the ones they had.
            FindAmbientsToDisable(ambient.AmbientSoundEnabler.ToDisable).ForEach(silenced => SetupSound(silenced));
        }
    }

    /// <summary>
    /// A layer with area 65 (Default and Beach) is found for Beach, 64. None finds every layer, as
    /// HasFlag is true for zero.
    /// </summary>
    public List<Ambient> FindAmbientsToEnable(AmbientArea area) =>
        allAmbientSounds.FindAll(ambient => ambient.AmbientSoundEnabler.ToEnable.Area.HasFlag(area));

    public List<Ambient> FindAmbientsToDisable(AmbientTypesInArea type) =>
        allAmbientSounds.FindAll(ambient => ShouldAmbientBeExcluded(ambient, type));

    public void SetupSound(Ambient ambient, List<Transform>? spatialLocations = null)
    {
        // A looped layer raises its event within Setup, before the first subscription below, so it
        // is added by hand.
        AddReadySound(ambient);
        ambient.Setup(spatialLocations);

        // Overlapping zones set a layer up twice, and one exit must still silence it.
        ambient.OnAmbientCooldownReached -= AddReadySound;
        ambient.OnAmbientCooldownReached += AddReadySound;
    }

    public void DesetupSound(Ambient ambient)
    {
        ambient.Desetup();
        ambient.OnAmbientCooldownReached -= AddReadySound;
        readyAmbientSounds.Remove(ambient);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        frequencyCheck = new FrequencyChecker(refreshTime);
    }

    protected override void OnStart() => Play(AmbientArea.Default);

    protected override void OnFrame()
    {
        if (!frequencyCheck.CanProcess || readyAmbientSounds.Count == 0)
            return;
        var picked = Rng.Pick(readyAmbientSounds);
        picked.Play();
        readyAmbientSounds.Remove(picked);
    }

    private void AddReadySound(Ambient sound)
    {
        // A looped layer that is set up again comes here twice, and a second entry would double
        // its chance to be picked.
        if (!readyAmbientSounds.Contains(sound))
            readyAmbientSounds.Add(sound);
    }
}
