/*
 * Follows one player's Health and, at each change, shows the sprite for the share that is left, or
 * switches the image off when none applies. SetupToPlayer, OnEnable and OnDisable share one
 * subscription, which moves along when the player changes.
 */
namespace Verdane.Game.Hud;

/// <summary>Bloodies the edges of the screen as the player's health falls.</summary>
public sealed class BloodOnScreenController : ScreenEffectBase
{
    [Wired] internal Image bloodEffectImage;

    /// <summary>By falling health; at least one.</summary>
    internal List<HpToImage> bloodEffectThresholds = [];

    private Health? playerHealth;

    public override void SetupToPlayer(PlayerController player)
    {
        playerHealth?.OnHealthChange -= HandleBloodEffect;
        playerHealth = player.Health;
        // Otherwise OnEnable subscribes later; doing both would run the handler twice per change.
        if (IsLive)
            playerHealth.OnHealthChange += HandleBloodEffect;
    }

    /// <summary>
    /// With triggers 0.6, 0.3 and 0.1, a share of 0.2 passes the first two and FindLast takes 0.3.
    /// This depends on the falling order.
    /// </summary>
    internal Sprite? SpriteFor(float healthShare) =>
        healthShare <= 0 || healthShare >= bloodEffectThresholds[0].HpPercentTrigger
            ? null
            : bloodEffectThresholds.FindLast(threshold => healthShare <= threshold.HpPercentTrigger)!.BloodEffectSprite;

    protected override void OnEnable() => playerHealth?.OnHealthChange += HandleBloodEffect;

    protected override void OnDisable() => playerHealth?.OnHealthChange -= HandleBloodEffect;

    private void HandleBloodEffect(int remainingHp)
    {
        // Without the cast, integer division would turn 40 of 100 into 0.
        bloodEffectImage.Sprite = SpriteFor((float)remainingHp / playerHealth!.MaxHp);
        bloodEffectImage.Object.SetActive(bloodEffectImage.Sprite is not null);
    }

    public sealed record HpToImage(float HpPercentTrigger, Sprite BloodEffectSprite);
}
