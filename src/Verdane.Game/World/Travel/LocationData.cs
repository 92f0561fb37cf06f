namespace Verdane.Game.World;

/// <summary>A fast-travel location as it was at one moment. The name is already translated.</summary>
public readonly record struct LocationData(int Id, string Name, Vector3 Position);
