/*
 * Keeps the entries for materials in one typed list per kind and joins them into a single list,
 * which WorldCycleDataSetter fetches when it gathers its entries.
 */
namespace Verdane.Game.World;

/// <summary>The materials that follow the time of day.</summary>
public sealed class WorldCycleDataList : DataAsset
{
    internal List<TerrainColorData> terrainMaterials = [];
    internal List<RocksData> rocksMaterials = [];
    internal List<BackgroundTreesData> backgroundTreesMaterials = [];
    internal List<TreesBrachesData> treesBranchesMaterials = [];
    internal List<WaterData> waterMaterials = [];
    internal List<PropsData> propsMaterials = [];
    internal List<BarrelWaterData> barrelWaterMaterials = [];
    internal List<WindowGlowData> windowMaterials = [];
    internal List<BushData> bushesMaterials = [];
    internal List<ItemData> itemsExceptionsMaterials = [];

    /// <summary>
    /// Each call builds a new list around the same entry objects, so a later change to the typed
    /// lists doesn't reach a list already handed out. A new kind of material needs a line here as
    /// well as a field, or it is not processed.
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
