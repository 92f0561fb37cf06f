namespace Verdane.Game.Items;

/// <summary>How far one shot moves and turns the hands.</summary>
public readonly record struct SingleShotRecoilData(Vector3 Position, Vector3 Rotation);
