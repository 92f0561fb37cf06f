namespace Verdane.Game.Hud;

/// <summary>Fades the screen to black before a fast travel, and back after it.</summary>
public abstract class FastTravelFade : ScreenEffectBase
{
    [Wired] internal UiGroup overlay;
    internal float fastTravelFadeInTime = 2;
    internal float fastTravelFadeOutTime = 2;

    private FastTravelManager? fastTravel;

    /// <summary>From the start of a journey until the view is clear again.</summary>
    protected bool IsFaded { get; private set; }

    public override void SetupToPlayer(PlayerController player)
    {
        StopListening();
        fastTravel = FastTravelManager.Instance;
        fastTravel.OnBeforeTeleport += StartFadeIn;
        fastTravel.OnAfterTeleport += StartFadeOut;
    }

    protected override void OnDestroy() => StopListening();

    private void StopListening()
    {
        fastTravel?.OnBeforeTeleport -= StartFadeIn;
        fastTravel?.OnAfterTeleport -= StartFadeOut;
    }

    private void StartFadeIn()
    {
        // Behind the map, a journey would give no sign of having begun.
        if (MainMenuManager.Instance.IsMenuShown)
            MainMenuManager.Instance.CloseWindow();
        IsFaded = true;
        StartRoutine(Fade(0, 1, fastTravelFadeInTime));
    }

    private void StartFadeOut() => StartRoutine(Fade(1, 0, fastTravelFadeOutTime));

    private IEnumerator<Wait> Fade(float from, float to, float seconds)
    {
        for (var elapsed = 0f; elapsed < seconds; elapsed += Time.Delta)
        {
            overlay.Alpha = float.Lerp(from, to, elapsed / seconds);
            yield return Wait.Frame;
        }

        overlay.Alpha = to;
        IsFaded = to > 0;
    }
}
