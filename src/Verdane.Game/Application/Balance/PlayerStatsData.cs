namespace Verdane.Game.Application;

/// <summary>Where one of the player's stats starts.</summary>
public sealed class PlayerStatsData
{
    internal PlayerStatType statType;
    internal CharacterSaveDependant<float> values = new();
}
