namespace Verdane.Game.VrPlayer;

/// <summary>A frame that carries holsters, and what it hangs on.</summary>
internal sealed record HolderParent(SceneObject Holder, List<HolderParent.Dependency> HolderParentDependencies)
{
    /// <summary>For one character model, with its whole body in sight and with the hands alone.</summary>
    internal sealed record Dependency(PlayerModelType ModelType, Transform ParentIK, Transform ParentNoIK);
}
