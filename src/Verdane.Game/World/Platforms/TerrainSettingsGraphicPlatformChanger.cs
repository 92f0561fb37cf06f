namespace Verdane.Game.World;

/// <summary>Gives terrains as much grass as the platform can afford.</summary>
public sealed class TerrainSettingsGraphicPlatformChanger : GraphicPlatformChanger<TerrainGraphicData>
{
    internal List<TerrainVisual> terrainsToChange = [];

    protected override void Apply(TerrainGraphicData data)
    {
        foreach (var terrain in terrainsToChange)
        {
            terrain.Grass?.Share = data.DetailObjectDensity;
            terrain.Grass?.Distance = data.DetailObjectDistance;
        }
    }
}
