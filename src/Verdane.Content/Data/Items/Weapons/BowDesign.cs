namespace Verdane.Content.Data;

/// <summary>What sets one bow apart. Speed and range are those of a full draw.</summary>
internal sealed record BowDesign(WeaponModel Model, int Damage, float DrawSeconds, float Speed, float Range);
