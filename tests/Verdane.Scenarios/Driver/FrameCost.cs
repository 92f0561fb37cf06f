namespace Verdane.Scenarios;

/// <summary>What one frame took of the main thread: by the wall clock, and of a core.</summary>
public readonly record struct FrameCost(double Milliseconds, double CoreMilliseconds, long AllocatedBytes, int DrawCalls);
