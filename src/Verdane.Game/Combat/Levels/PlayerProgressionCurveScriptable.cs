/*
 * Turns the authored curve into the keys that the remote configuration carries. LevelCurve rounds
 * a copy of the curve and writes each key as text, and JsonRepresentation serializes that result.
 * The authored curve keeps its full precision, and each read of either property does the work
 * anew.
 */
using System.Globalization;
using System.Text.Json;

namespace Verdane.Game.Combat;

/// <summary>The progression curve as it is authored, and the text of it that goes into the remote configuration.</summary>
public sealed class PlayerProgressionCurveScriptable : DataAsset
{
    [Wired] internal Curve progressionCurve;
    internal int floatPrecision = 6;

    public PlayerProgressionCurve LevelCurve => new()
    {
        progressionKeys = [.. CapCurve(progressionCurve, floatPrecision).Keys.ToArray().Select(Write)],
    };

    public string JsonRepresentation => JsonSerializer.Serialize(LevelCurve);

    public static Curve CapCurve(Curve curve, int precision)
    {
        return new Curve(
            curve.Keys.ToArray().Select(key => new CurveKey(Cap(key.Time), Cap(key.Value), Cap(key.SlopeIn), Cap(key.SlopeOut))));

        float Cap(float number) => (float)Math.Round(number, precision);
    }

    public static void CalculateValuesForTimesList(Curve baseCurve, List<TimeValue> list)
    {
        foreach (var entry in list)
            entry.killsForLevelUp = baseCurve.Evaluate(entry.level);
    }

    /// <summary>
    /// The weights are written as zero, and ConvertToKeyFrame does not read them back.
    /// </summary>
    private static ProgressionKey Write(CurveKey key) =>
        new(Text(key.SlopeIn), Text(key.SlopeOut), "0", "0", Text(key.Value), Text(key.Time));

    /// <summary>
    /// The invariant culture keeps the decimal point, so that 1.5 does not become 1,5 on a machine
    /// with other regional settings.
    /// </summary>
    private static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);

    public sealed class TimeValue
    {
        public float level;
        public float killsForLevelUp;
    }
}
