/*
 * Fades an image to a press colour and back, driven by the button's press events. A press starts
 * Pulse, which fades in, waits while shouldBeActive holds and fades out; a release only clears
 * that flag and leaves the rest to the running routine.
 */
namespace Verdane.Game.Hud;

/// <summary>Tints an on-screen control while it is pressed. Even the shortest tap reaches the full tint before it fades back.</summary>
public sealed class ButtonPressColorFade : Component
{
    [Wired] internal IButtonInput button;
    [Wired] internal Image image;
    internal Color pressColor = Color.White;
    internal float fadeTime = 0.1f;

    private Color defaultColor;
    private Routine? fade;
    private bool shouldBeActive;

    protected override void OnCreate() => defaultColor = image.Color;

    protected override void OnEnable()
    {
        button.onPressChange += OnPressChange;
        image.Color = defaultColor;
    }

    protected override void OnDisable()
    {
        button.onPressChange -= OnPressChange;
        fade?.Stop();
        shouldBeActive = false;
    }

    private void OnPressChange(bool isPressed)
    {
        if (isPressed == shouldBeActive)
            return;
        shouldBeActive = isPressed;
        if (!isPressed)
            return;
        // A press may come during the fade back, and two routines would then both write the
        // colour.
        fade?.Stop();
        fade = StartRoutine(Pulse());
    }

    private IEnumerator<Wait> Pulse()
    {
        yield return Wait.For(FadeTo(pressColor));
        while (shouldBeActive)
            yield return Wait.Frame;
        yield return Wait.For(FadeTo(defaultColor));
    }

    private IEnumerator<Wait> FadeTo(Color target)
    {
        // Starting from the current colour avoids a jump after an interrupted fade.
        var start = image.Color;
        for (var progress = 0f; progress < 1; progress += Time.Delta / fadeTime)
        {
            // Fast at first, then slower: at progress 0.5 the mix is already 1 - 0.25 = 0.75.
            image.Color = Color.Mix(start, target, 1 - (1 - progress) * (1 - progress));
            yield return Wait.Frame;
        }

        image.Color = target;
    }
}
