/*
 * Writes the look's separate bush colour to a material, and white again on reset.
 */
namespace Verdane.Game.World;

/// <summary>Bushes and other low foliage.</summary>
public sealed class BushData(Material material) : CycleData
{
    public override void ProcessData(in TimelineData data) => material.Color = data.BushColor;

    public override void Reset() => material.Color = Color.White;
}
