/*
 * Holds one entry per level in TrainingProgressTabs, read by index, beside formulas that compute
 * gem prices, bonuses and times from tunable constants. The formulas do not write to the table.
 */
namespace Verdane.Game.Combat;

/// <summary>The levels of one trainable stat, from 0, and the curves that such tables are made from.</summary>
public sealed class TrainingTabData : DataAsset
{
    public const int GemsPerDollar = 100;
    public const double DollarsPerHour = 0.1;
    public const int GoldPerGem = 20;
    public const double TrainigCostSlopeAdjustment = 12;

    internal double trainingTimeA = 11.2f;
    internal double trainingTimeM = 2500;
    internal float trainingTimeP = 2.6f;
    internal float valueIncreaseA = 1;
    internal float valueIncreaseB = 1;
    internal float valueIncreaseC;
    internal float valueIncreaseD = 1;

    public TrainingProgressTab[] TrainingProgressTabs { get; set; } = [];

    public int Length => TrainingProgressTabs.Length;

    public TrainingProgressTab? this[int level] => level >= 0 && level < Length ? TrainingProgressTabs[level] : null;

    /// <summary>
    /// The constants give 10 gems an hour, so 5400 seconds is 15 before RoundToLogicalInt.
    /// </summary>
    public static int GemsCost(long seconds) => ((int)Math.Round(seconds / 3600.0 * (GemsPerDollar * DollarsPerHour))).RoundToLogicalInt();

    /// <summary>
    /// With the default values, level 0 gives 1 and level 1 gives 0.5.
    /// </summary>
    public float TrainingValueIncreaseFunction(int level) =>
        (valueIncreaseC + 1 / (valueIncreaseB + 1 / valueIncreaseA * level)) / valueIncreaseD;

    /// <summary>
    /// Level 0 gives 0; the defaults give about 0.21 at level 1 and 85 at level 10.
    /// </summary>
    public double TrainingTimeFunction(int level) => 1 / trainingTimeM * Math.Pow(trainingTimeA * level, trainingTimeP);
}
