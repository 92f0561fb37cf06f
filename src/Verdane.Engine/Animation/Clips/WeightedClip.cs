namespace Verdane.Engine.Animation;

/// <summary>A clip and its share of a blend.</summary>
internal readonly record struct WeightedClip(MotionClip Clip, float Weight);
