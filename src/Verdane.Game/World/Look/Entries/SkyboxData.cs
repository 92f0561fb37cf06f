namespace Verdane.Game.World;

/// <summary>The sky: its blend from day to night, its tint and its clouds.</summary>
public sealed class SkyboxData : CycleData
{
    public override void ProcessData(in TimelineData data)
    {
        var air = Atmosphere.Current;
        air.Night = data.SkyboxBlend;
        air.SkyTint = data.SkyboxTint;
        air.CloudCover = data.CloudCover;
    }
}
