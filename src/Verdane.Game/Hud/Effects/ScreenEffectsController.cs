namespace Verdane.Game.Hud;

/// <summary>Hands the local player to the scene's screen effects, and owns its fade.</summary>
public sealed class ScreenEffectsController : SceneSingleton<ScreenEffectsController>
{
    [Wired] internal Fade fadeEffect;
    [Wired] internal DelayEvent changingQualityWarning;
    internal List<ScreenEffectBase> effects = [];

    public Fade FadeEffect => fadeEffect;

    public void SetPlayerReference(PlayerController player)
    {
        foreach (var effect in effects)
            effect.SetupToPlayer(player);
    }

    public void ShowWarningChangQuality()
    {
        changingQualityWarning.Object.SetActive(true);
        changingQualityWarning.RunActivity();
    }
}
