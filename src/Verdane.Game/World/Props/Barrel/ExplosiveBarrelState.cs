namespace Verdane.Game.World;

/// <summary>The stages of an explosive barrel.</summary>
public enum ExplosiveBarrelState
{
    Ok = 0,
    LeakingGas = 1,
    Exploded = 2,
}
