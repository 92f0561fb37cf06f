namespace Verdane.Game.VrPlayer;

/// <summary>What it is on one character model.</summary>
internal sealed record HolderConstraintDependency(PlayerModelType ModelType, Transform? TrackedRotation);
