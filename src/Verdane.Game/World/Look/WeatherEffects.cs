/*
 * Follows the clock's weather while enabled, fading the old weather's effect out and the new one's
 * in. OnWeatherChanged calls UpdateWeather for each of the two, which starts a coroutine that
 * moves the particle rate frame by frame and triggers the sound at its set time. The latest
 * routine of each effect is kept in changes, so that a reversal can stop it before starting
 * another.
 */
namespace Verdane.Game.World;

/// <summary>Fades each weather's particles and sound in and out as the clock's weather changes.</summary>
public sealed class WeatherEffects : Component
{
    [Wired] internal WorldCycle worldCycle;
    internal List<WeatherEffectData> effectsData = [];

    private readonly Dictionary<WeatherEffectData, Routine> changes = [];
    private WeatherType? shownWeather;
    private bool isSoundPlaying;

    public void OnWeatherChanged(WeatherType newWeather)
    {
        if (shownWeather == newWeather)
            return;

        if (shownWeather is { } previous)
            UpdateWeather(previous, isActive: false);

        UpdateWeather(newWeather, isActive: true);
        shownWeather = newWeather;
    }

    public void UpdateWeather(WeatherType weatherType, bool isActive)
    {
        // A weather without an entry has nothing to fade and is passed over.
        if (effectsData.Find(data => data.WeatherType == weatherType) is not { } effect)
            return;

        // An emitter at rest starts from the lowest rate, while one that still emits keeps its
        // rate for the new routine to go on from.
        if (!effect.ParticleSystem.IsEmitting)
            effect.ParticleSystem.Rate = effect.RateOverTimeRange.Min;
        effect.ParticleSystem.Play();
        if (changes.TryGetValue(effect, out var change))
            change.Stop();
        changes[effect] = StartRoutine(UpdateWeatherOverTime(effect, isActive));
    }

    protected override void OnEnable()
    {
        worldCycle.OnWeatherChanged += OnWeatherChanged;
        // Shows the weather that already holds, without waiting for the next event.
        OnWeatherChanged(worldCycle.CurrentWeatherType);
    }

    protected override void OnDisable() => worldCycle.OnWeatherChanged -= OnWeatherChanged;

    private IEnumerator<Wait> UpdateWeatherOverTime(WeatherEffectData effect, bool fadesIn)
    {
        // A change that comes before the last one is over goes on from what there is.
        var (none, full) = effect.RateOverTimeRange;
        var share = Scalar.Share(none, full, effect.ParticleSystem.Rate);
        // With rates from 0 to 100, a current rate of 25 and a duration of 4 seconds, a fade in
        // starts at second 1 and a fade out at second 3, so the rate doesn't jump.
        var elapsed = (fadesIn ? share : 1 - share) * effect.RateOverTimeTransitionDuration;
        while (elapsed <= effect.RateOverTimeTransitionDuration)
        {
            elapsed += Time.Delta;
            var progress = Scalar.Clamp01(elapsed / effect.RateOverTimeTransitionDuration);
            effect.ParticleSystem.Rate = Scalar.Mix(none, full, fadesIn ? progress : 1 - progress);
            // FadeSound flips the flag, so the later frames of this fade don't trigger the sound
            // again.
            if (isSoundPlaying != fadesIn && elapsed >= (fadesIn ? effect.SoundStartTime : effect.SoundEndTime))
                FadeSound(effect.MusicFader, fadesIn);

            yield return Wait.Frame;
        }

        if (!fadesIn)
            effect.ParticleSystem.Stop();
    }

    private void FadeSound(MusicFader fader, bool fadesIn)
    {
        isSoundPlaying = fadesIn;
        if (fadesIn)
            fader.StartFadeIn(null, null, true);
        else
            fader.StartFadeOut();
    }
}
