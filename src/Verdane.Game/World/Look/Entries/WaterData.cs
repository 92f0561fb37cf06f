namespace Verdane.Game.World;

/// <summary>A sea or lake. The look scales the colours and the swell that it was built with.</summary>
public sealed class WaterData(WaterSurface water) : CycleData
{
    private readonly Color shallowColor = water.ShallowColor;
    private readonly Color deepColor = water.DeepColor;
    private readonly float ripples = water.Ripples;

    public override void ProcessData(in TimelineData data)
    {
        water.ShallowColor = shallowColor * data.WaterTint;
        water.DeepColor = deepColor * data.WaterTint;
        water.Ripples = ripples * data.WaterStrength;
        water.Material.Gloss = data.WaterSmoothness;
    }
}
