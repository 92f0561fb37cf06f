namespace Verdane.Scenarios;

/// <summary>What one frame took of the main thread.</summary>
public readonly record struct FrameCost(double Milliseconds, long AllocatedBytes, int DrawCalls);
