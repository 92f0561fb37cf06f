namespace Verdane.Game.World;

/// <summary>The water that stands in barrels.</summary>
public sealed class BarrelWaterData(Material material) : CycleData
{
    public override void ProcessData(in TimelineData data) => material.Color = data.BarrelWaterTint;

    public override void Reset() => material.Color = Color.White;
}
