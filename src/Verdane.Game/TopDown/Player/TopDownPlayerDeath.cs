/*
 * Shows the death screen and hides the menu on death; on respawn it has GameManager bring the
 * player back before it clears the screen.
 */
namespace Verdane.Game.TopDown;

/// <summary>Greys the screen while the local player is dead.</summary>
public sealed class TopDownPlayerDeath : Component, IDeathController
{
    public void Die(DamageInfo damage)
    {
        DeathScreenEffectController.Instance.EnableDeathScreen();
        MainMenuManager.Instance.HideMenuOnDie();
    }

    public void Respawn()
    {
        GameManager.Instance.LocalPlayerRespawn(false);
        DeathScreenEffectController.Instance.DisableDeathScreen();
    }
}
