namespace Verdane.Game.Hud;

/// <summary>A full-screen effect that follows the local player.</summary>
public abstract class ScreenEffectBase : Component
{
    public abstract void SetupToPlayer(PlayerController player);
}
