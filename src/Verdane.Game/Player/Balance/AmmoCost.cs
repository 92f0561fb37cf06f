namespace Verdane.Game.Player;

/// <summary>The designers' yardstick for the price of ammunition.</summary>
public sealed class AmmoCost : DataAsset
{
    internal float ammoCostPerMob = 0.01f;
    internal float pistolAmmoCostModifier = 0.5f;
    internal float shotgunAmmoCostModifier = 1.5f;
    internal float rifleAmmoCostModifier = 3;
}
