namespace Verdane.Development;

/// <summary>A column of the performance report.</summary>
public sealed record RecordedColumn(string Name, float[] Values);
