namespace Verdane.Game.Enemies;

/// <summary>Sends a projectile on its way.</summary>
public interface IProjectileMovementController
{
    void Initialize(Vector3 target);
}
