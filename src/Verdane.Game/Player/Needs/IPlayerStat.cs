namespace Verdane.Game.Player;

/// <summary>A stat that food, drink and medicine can change without knowing its kind.</summary>
public interface IPlayerStat
{
    PlayerStatType StatType { get; }

    float Value { get; }

    float MaxValue { get; }

    /// <param name="delta">A share of the maximum.</param>
    void Change(float delta);
}
