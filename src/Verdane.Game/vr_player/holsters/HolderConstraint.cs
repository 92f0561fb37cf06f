namespace Verdane.Game.VrPlayer;

/// <summary>What a frame turns along with.</summary>
internal sealed record HolderConstraint(RotationConstraint RotationConstraint, List<HolderConstraint.Dependency> HolderConstraintDependency)
{
    internal sealed record Dependency(PlayerModelType ModelType, Transform? TrackedRotation);
}
