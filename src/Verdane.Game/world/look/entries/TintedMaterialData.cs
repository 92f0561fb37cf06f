namespace Verdane.Game.World;

/// <summary>Ground, rock, trees, props and items: whatever takes the general tint.</summary>
public sealed class TintedMaterialData(Material material) : CycleData
{
    public override void ProcessData(in TimelineData data) => material.Color = data.ColorTint;

    public override void Reset() => material.Color = Color.White;
}
