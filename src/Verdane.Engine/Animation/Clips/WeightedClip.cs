namespace Verdane.Engine.Animation;

internal readonly record struct WeightedClip(MotionClip Clip, float Weight);
