/*
 * Switches the local player's gun off on death and on again at respawn. Both events are static, so
 * OnDisable has to unsubscribe.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The dead do not shoot.</summary>
public sealed class PLMGunDisablerOnDeath : Component
{
    [Wired] internal PLMGunBase gun;
    [Wired] internal FirearmBehavior firearmBehavior;

    protected override void OnEnable()
    {
        PlayerDeathController.OnPlayerDeath += OnDeath;
        PlayerDeathController.OnPlayerRespawn += OnRespawn;
    }

    protected override void OnDisable()
    {
        PlayerDeathController.OnPlayerDeath -= OnDeath;
        PlayerDeathController.OnPlayerRespawn -= OnRespawn;
        // The respawn is no longer heard from here on, so the gun is switched back on now.
        SetAlive(true);
    }

    private void OnDeath(DamageInfo damage) => SetAlive(false);

    private void OnRespawn() => SetAlive(true);

    private void SetAlive(bool isAlive)
    {
        if (firearmBehavior.IsOwnedLocally)
            gun.Enabled = isAlive;
    }
}
