namespace Verdane.Game.VrPlayer;

/// <summary>Where a frame hangs on one character model, with its whole body in sight and with the hands alone.</summary>
internal sealed record HolderParentDependency(PlayerModelType ModelType, Transform ParentIK, Transform ParentNoIK);
