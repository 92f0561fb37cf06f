namespace Verdane.Game.Player;

/// <summary>A bonus that lasts for a time.</summary>
public interface IPlayerBonus
{
    BonusType Type { get; }

    /// <summary>In seconds.</summary>
    int Duration { get; }

    /// <summary>What it adds to its type's multiplier.</summary>
    float Multiplier { get; }

    /// <summary>Whether taking it again stacks; otherwise that restarts its timer.</summary>
    bool IsCumulative { get; }
}
