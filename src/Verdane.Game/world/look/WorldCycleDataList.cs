/*
 * Materials are kept in one list per kind, and GetCombinedList joins them for code that handles
 * them all alike as CycleData.
 */
namespace Verdane.Game.World;

/// <summary>The materials that follow the time of day.</summary>
public sealed class WorldCycleDataList : DataAsset
{
    internal List<TintedMaterialData> terrainMaterials = [];
    internal List<TintedMaterialData> rocksMaterials = [];
    internal List<TintedMaterialData> backgroundTreesMaterials = [];
    internal List<TintedMaterialData> treesBranchesMaterials = [];
    internal List<WaterData> waterMaterials = [];
    internal List<TintedMaterialData> propsMaterials = [];
    internal List<BarrelWaterData> barrelWaterMaterials = [];
    internal List<WindowGlowData> windowMaterials = [];
    internal List<BushData> bushesMaterials = [];
    internal List<TintedMaterialData> itemsExceptionsMaterials = [];

    /// <summary>
    /// Each call builds a new list in the order below, so adding to or removing from it leaves the
    /// asset unchanged. Empty lists add nothing, and duplicates stay. A new field must be added
    /// here as well, or its materials are left out.
    /// </summary>
    public List<CycleData> GetCombinedList() =>
    [
        .. terrainMaterials,
        .. rocksMaterials,
        .. backgroundTreesMaterials,
        .. treesBranchesMaterials,
        .. waterMaterials,
        .. propsMaterials,
        .. barrelWaterMaterials,
        .. windowMaterials,
        .. bushesMaterials,
        .. itemsExceptionsMaterials,
    ];
}
