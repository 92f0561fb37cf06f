/*
 * Records which materials, colours, sprites and meshes differ between the releases, each entry
 * pairing a component with both forms. Only the materials switcher acts on its entries; the others
 * just hold them.
 */
namespace Verdane.Game.Foundation;

public sealed class ChinaReleaseMaterialsSwitcher : ChinaReleaseSwitcher
{
    /// <summary>
    /// RemoveReferences empties the unused lists in place and keeps the entries: with
    /// isChineseRelease true, NormalVersion is cleared and ChineseVersion stays.
    /// </summary>
    internal List<ChinaSwitcherDataList<Visual, Material>> materialsInRenderersToChange = [];

    /// <inheritdoc cref="ChinaReleaseEnemySpawnerChanger.RemoveReferences"/>
    public void RemoveReferences(bool isChineseRelease) =>
        materialsInRenderersToChange.ForEach(entry => entry.Version(!isChineseRelease).Clear());
}

/// <summary>A widget has no material of its own, so what differs is its colour.</summary>
public sealed class ChinaReleaseGraphicElementMaterialSwitcher : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<UiVisual, Color>> materialsInGraphicsToChange = [];
}

public sealed class ChinaReleaseImageChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<Image, Sprite>> imagesToChange = [];
}

public sealed class ChinaReleaseSpriteAtlasesChanger : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherDataList<Label, Sprite>> spriteAssetsToChange = [];
}

public sealed class ChinaReleaseMeshSwitcher : ChinaReleaseSwitcher
{
    internal List<ChinaSwitcherData<MeshVisual, Mesh>> meshesToChange = [];
    internal List<ChinaSwitcherData<SkinnedVisual, Mesh>> skinnedMeshesToChange = [];
}
