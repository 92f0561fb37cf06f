/*
 * Moves the group's alpha between 0 (clear) and 1 (covered) in a routine. FadeIn and FadeOut go
 * through Begin, which stops the running fade and starts over from a fixed end, not from the
 * present alpha. OnStart sets the first state and may fade in after a delay.
 */
namespace Verdane.Game.Hud;

/// <summary>A cover over the whole screen that fades away (in) or closes (out).</summary>
public sealed class Fade : Component
{
    private const float StartDelay = 1;

    [Wired] internal UiGroup canvasGroup;
    internal float effectTime = 1;
    internal bool fadeInOnStart = true;

    private Routine? fade;

    /// <param name="newTime">Seconds; <see cref="effectTime"/> unless positive.</param>
    public void FadeIn(float newTime) => Begin(1, 0, newTime);

    /// <inheritdoc cref="FadeIn"/>
    public void FadeOut(float newTime) => Begin(0, 1, newTime);

    protected override void OnStart()
    {
        // A fade requested before the start takes precedence; setting the alpha here would disturb
        // it.
        if (fade is not null)
            return;
        canvasGroup.Alpha = fadeInOnStart ? 1 : 0;
        if (fadeInOnStart)
            fade = StartRoutine(FadeInAfterDelay());
    }

    private void Begin(float from, float to, float seconds)
    {
        // A finished fade in has switched this object off.
        canvasGroup.Object.SetActive(true);
        StopRoutines();
        fade = StartRoutine(Run(from, to, seconds > 0 ? seconds : effectTime));
    }

    private IEnumerator<Wait> FadeInAfterDelay()
    {
        yield return Wait.Seconds(StartDelay);
        yield return Wait.For(Run(1, 0, effectTime));
    }

    private IEnumerator<Wait> Run(float from, float to, float seconds)
    {
        for (var elapsed = 0f; elapsed < seconds; elapsed += Time.Delta)
        {
            canvasGroup.Alpha = Scalar.Mix(from, to, elapsed / seconds);
            yield return Wait.Frame;
        }

        // The loop ends before elapsed / seconds reaches 1, so the exact end value is set here.
        canvasGroup.Alpha = to;
        canvasGroup.Object.SetActive(to > 0);
    }
}
