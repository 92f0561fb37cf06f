namespace Verdane.Development;

/// <summary>A bonus of any size. Handing it in again brings its current size to bear.</summary>
public sealed class CheatPlayerBonus(BonusType type, float multiplier) : IPlayerBonus
{
    public BonusType Type { get; } = type;

    public int Duration => int.MaxValue;

    public float Multiplier { get; private set; } = multiplier;

    public bool IsCumulative => false;

    public void Adjust(float newMultiplier) => Multiplier = newMultiplier;
}
