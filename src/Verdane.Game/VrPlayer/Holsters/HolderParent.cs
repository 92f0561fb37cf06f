namespace Verdane.Game.VrPlayer;

/// <summary>A frame that carries holsters, and what it hangs on.</summary>
internal sealed record HolderParent(SceneObject Holder, List<HolderParentDependency> HolderParentDependencies);
