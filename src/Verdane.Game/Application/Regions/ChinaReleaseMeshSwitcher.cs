/*
 * Assigns the mesh of the release to plain and to skinned visuals, which need a list each because
 * their component types differ. Nothing is cleared, so both forms stay at hand.
 */
namespace Verdane.Game.Application;

/// <summary>The meshes that differ between the releases.</summary>
public sealed class ChinaReleaseMeshSwitcher : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<MeshVisual, Mesh>> meshesToChange = [];
    internal List<ChinaSwitcherData<SkinnedVisual, Mesh>> skinnedMeshesToChange = [];

    public override void Apply(bool isChineseRelease)
    {
        foreach (var entry in meshesToChange)
            entry.Component.Mesh = entry.Version(isChineseRelease);
        foreach (var entry in skinnedMeshesToChange)
            entry.Component.Mesh = entry.Version(isChineseRelease);
    }
}
