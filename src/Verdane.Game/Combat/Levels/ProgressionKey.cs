namespace Verdane.Game.Combat;

/// <summary>A key of the progression curve as the remote configuration writes it: slopes, weights, value and level, all as text.</summary>
public sealed record ProgressionKey(string iT, string oT, string iW, string oW, string v, string t)
{
    public CurveKey ConvertToKeyFrame() => new(t.ParseToFloat(), v.ParseToFloat(), iT.ParseToFloat(), oT.ParseToFloat());
}
