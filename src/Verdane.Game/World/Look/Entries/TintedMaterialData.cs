namespace Verdane.Game.World;

/// <summary>A shared material that takes the general tint.</summary>
public abstract class TintedMaterialData(Material material) : CycleData
{
    public override void ProcessData(in TimelineData data) => material.Color = data.ColorTint;

    public override void Reset() => material.Color = Color.White;
}
