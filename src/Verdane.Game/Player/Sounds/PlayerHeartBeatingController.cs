namespace Verdane.Game.Player;

/// <summary>Fades a heartbeat in while the local player's health is low.</summary>
public sealed class PlayerHeartBeatingController : Component
{
    [Wired] internal PlayerHealth playerHealth;
    [Wired] internal SoundSource playerLowHPSound;
    [Wired] internal MusicFader lowHPSound;

    public void UpdateLowHPSound(bool isLowHp)
    {
        // A beat that is still fading out is taken up again.
        if (isLowHp && playerHealth.HasAuthority)
            lowHPSound.StartFadeIn(null, null, true);
        else if (!isLowHp)
            DisableLowHPSound();
    }

    public void DisableLowHPSound()
    {
        if (playerLowHPSound.IsPlaying)
            lowHPSound.StartFadeOut(null, null);
    }

    protected override void OnEnable()
    {
        playerHealth.OnLowHPChanged += UpdateLowHPSound;
        playerHealth.OnDeathEvent.Add(DisableLowHPSound);
    }

    protected override void OnDisable()
    {
        playerHealth.OnLowHPChanged -= UpdateLowHPSound;
        playerHealth.OnDeathEvent.Remove(DisableLowHPSound);
    }
}
