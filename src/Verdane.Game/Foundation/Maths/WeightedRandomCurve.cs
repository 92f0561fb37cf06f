namespace Verdane.Game.Foundation;

/// <summary>Draws values from a curve, so that its flat stretches come up most often.</summary>
public sealed class WeightedRandomCurve(Curve weightedRandomCurve)
{
    public int GetRandomValueRoundedToInt() =>
        Scalar.Round(weightedRandomCurve.Evaluate(Rng.Range(weightedRandomCurve.Keys[0].Time, weightedRandomCurve.Keys[^1].Time)));
}
