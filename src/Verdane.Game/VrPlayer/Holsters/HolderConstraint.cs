namespace Verdane.Game.VrPlayer;

/// <summary>What a frame turns along with.</summary>
internal sealed record HolderConstraint(RotationConstraint RotationConstraint, List<HolderConstraintDependency> HolderConstraintDependency);
