/*
 * Runs the readiness of a layer: a subclass calls PrepareReset from Setup, which leads to
 * ResetAmbient, and that marks the layer ready and raises the event. Play then spends the mark and
 * hands PlayAt a place, so it does nothing until the next reset. Desetup and disabling stop the
 * countdown.
 */
namespace Verdane.Game.World;

/// <summary>A layer of ambient sound. A looped one is ready once each set-up; any other again after each cooldown.</summary>
public abstract class Ambient : Component
{
    internal float repeatCooldown = 5;

    private List<Transform> emitLocations = [];
    private Routine? repeating;

    public event Action<Ambient>? OnAmbientCooldownReached;

    public AmbientSoundEnabler AmbientSoundEnabler { get; init; }

    public bool IsReadyToPlay { get; private set; }

    /// <summary>
    /// Null keeps the places of the last set-up, and an empty list has Play use this object's own
    /// place.
    /// </summary>
    public virtual void Setup(List<Transform>? spatialLocations = null) => emitLocations = spatialLocations ?? emitLocations;

    public virtual void Desetup() => StopRoutines();

    public void Play()
    {
        if (!IsReadyToPlay)
            return;
        IsReadyToPlay = false;
        PlayAt(emitLocations.Count > 0 ? Rng.Pick(emitLocations) : Transform);
    }

    public void ResetAmbient()
    {
        IsReadyToPlay = true;
        OnAmbientCooldownReached?.Invoke(this);
    }

    protected abstract void PlayAt(Transform location);

    protected void PrepareReset(bool isLooped)
    {
        // A countdown that already runs is kept, so a second set-up does not start it over.
        if (isLooped)
            ResetAmbient();
        else if (repeating is not { IsRunning: true })
            repeating = StartRoutine(Repeat());
    }

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Repeat()
    {
        while (true)
        {
            yield return Wait.Seconds(repeatCooldown);
            ResetAmbient();
        }
    }
}
