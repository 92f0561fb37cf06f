namespace Verdane.Game.Player;

/// <summary>Deals damage over time, from being started until being stopped.</summary>
public interface IDamageDealer
{
    bool IsDealingDamage { get; }

    void StartDamage();

    void StopDamage();
}
