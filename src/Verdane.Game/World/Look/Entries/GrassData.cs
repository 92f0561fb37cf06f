namespace Verdane.Game.World;

/// <summary>The grass of one terrain.</summary>
public sealed class GrassData(TerrainVisual terrain) : CycleData
{
    public override void ProcessData(in TimelineData data) => terrain.Grass?.Material.Color = data.GrassTint;
}
