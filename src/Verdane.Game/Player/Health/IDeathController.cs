namespace Verdane.Game.Player;

/// <summary>What a front-end does when the local player dies and comes back.</summary>
public interface IDeathController
{
    void Die(DamageInfo damage);

    void Respawn();
}
