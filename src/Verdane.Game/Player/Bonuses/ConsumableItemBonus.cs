namespace Verdane.Game.Player;

/// <summary>The timed bonus of a kit. Kits always stack.</summary>
public sealed class ConsumableItemBonus(BonusType type, float multiplier, int duration) : IPlayerBonus
{
    public BonusType Type => type;

    public int Duration => duration;

    public float Multiplier { get; set; } = multiplier;

    public bool IsCumulative => true;
}
