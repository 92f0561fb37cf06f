/*
 * Keeps one VignetteData for each UiGroup in looks. The health events only set until when a look
 * is shown, and OnFrame does the fading. OnCreate has to fill looks before SetupToPlayer runs, as
 * that looks up the low-health entry at once.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Colours the edges of the view at each hit, by what kind it was, and for as long as the player is close to death.</summary>
public sealed class PlayerDamageIndicator : ScreenEffectBase
{
    internal float fadeInSeconds = 0.08f;
    internal float fadeOutSeconds = 0.7f;
    internal float damageVignetteVisibleTime = 0.25f;
    [Wired] internal UiGroup defaultDamageTypeVignette;
    [Wired] internal UiGroup lowHPVignette;
    internal List<DamageTypeVignette> specialDamageTypeVignettes = [];

    private readonly Dictionary<UiGroup, VignetteData> looks = [];
    private PlayerHealth? playerHealth;

    public override void SetupToPlayer(PlayerController player)
    {
        // Drops the handlers on the last player's health first, or hits on that player would still
        // colour this view.
        StopListening();
        playerHealth = player.Health;
        playerHealth.OnLowHPChanged += UpdateLowHealthVignette;
        playerHealth.OnDeathEvent.Add(DisableVignettes);
        playerHealth.OnReceiveDamage += UpdateDamageVignette;
        // The event is not waited for: a player who is already low shows it from the start.
        UpdateLowHealthVignette(playerHealth.IsLowHp);
    }

    public void UpdateLowHealthVignette(bool isLowHp) => looks[lowHPVignette].Stay(isLowHp);

    public void UpdateDamageVignette(DamageInfo damage)
    {
        if (damage.damageType is DamageType.Hunger or DamageType.Thirst)
            return;
        var look = looks[specialDamageTypeVignettes.Find(entry => entry.damageType == damage.damageType)?.vignette ?? defaultDamageTypeVignette];
        // A hidden look gets the fade-in on top: 0.25 + 0.08 = 0.33 seconds, so it stays at full
        // strength for about 0.25. One already in view gets 0.25 from now.
        look.ShowFor(damageVignetteVisibleTime + (look.IsShown ? 0 : fadeInSeconds));
    }

    public void DisableVignettes()
    {
        foreach (var look in looks.Values)
            look.Clear();
    }

    protected override void OnCreate()
    {
        foreach (var vignette in (IEnumerable<UiGroup>)
            [lowHPVignette, defaultDamageTypeVignette, .. specialDamageTypeVignettes.Select(entry => entry.vignette)])
        {
            // Several kinds of damage may share a group, and a plain Add would throw at the
            // second.
            looks.TryAdd(vignette, new VignetteData(vignette));
        }

        DisableVignettes();
    }

    protected override void OnFrame()
    {
        foreach (var look in looks.Values)
            look.Fade(fadeInSeconds, fadeOutSeconds);
    }

    protected override void OnDisable() => StopListening();

    private void StopListening()
    {
        playerHealth?.OnLowHPChanged -= UpdateLowHealthVignette;
        playerHealth?.OnDeathEvent.Remove(DisableVignettes);
        playerHealth?.OnReceiveDamage -= UpdateDamageVignette;
        playerHealth = null;
    }
}
