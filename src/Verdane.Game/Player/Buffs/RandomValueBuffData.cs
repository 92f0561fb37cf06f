namespace Verdane.Game.Player;

/// <summary>A buff whose strength is drawn anew each time.</summary>
public sealed class RandomValueBuffData : BuffData
{
    internal MinMax<float> affectValueRange;

    public override float AffectValue => Rng.Range(affectValueRange.Min, affectValueRange.Max);
}
