namespace Verdane.Game.Foundation;

/// <summary>The meshes that differ between the releases.</summary>
public sealed class ChinaReleaseMeshSwitcher : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<MeshVisual, Mesh>> meshesToChange = [];
    internal List<ChinaSwitcherData<SkinnedVisual, Mesh>> skinnedMeshesToChange = [];
}
