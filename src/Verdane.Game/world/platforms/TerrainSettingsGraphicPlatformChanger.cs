/*
 * Copies the grass density and distance of the platform data it is given onto each listed terrain.
 */
namespace Verdane.Game.World;

/// <summary>Gives terrains as much grass as the platform can afford.</summary>
public sealed class TerrainSettingsGraphicPlatformChanger : GraphicPlatformChanger<TerrainGraphicData>
{
    internal List<TerrainVisual> terrainsToChange = [];

    protected override void Apply(TerrainGraphicData data) => terrainsToChange.ForEach(terrain => SetupTerrainGrass(data, terrain));

    private static void SetupTerrainGrass(TerrainGraphicData data, TerrainVisual terrain)
    {
        // A null-conditional assignment does nothing on null, so terrains without grass are
        // skipped.
        terrain.Grass?.Share = data.DetailObjectDensity;
        terrain.Grass?.Distance = data.DetailObjectDistance;
    }
}
