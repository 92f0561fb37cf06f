namespace Verdane.Game.Save;

/// <summary>The parts of the HUD that the player can switch off.</summary>
[Flags]
public enum UserInterfaceDisplaySettings
{
    None = 0,
    DamageNumbers = 1,
    RewardNumbers = 2,
    ZombieHealth = 4,
    ZombieInfo = 8,
    PlayerUI = 16,
    PathIndicator = 32,
    AmmoCounter = 64,
    EnableMinMapRotation = 128,
    All = -1,
}
