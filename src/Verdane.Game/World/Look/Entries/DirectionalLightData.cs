namespace Verdane.Game.World;

/// <summary>
/// The sun, which is also the moon. It goes round once a day, at the height that the look gives; beyond 90 degrees that is across the sky.
/// </summary>
public sealed class DirectionalLightData(SunLight light) : CycleData
{
    public override void ProcessData(in TimelineData data)
    {
        light.Color = data.DirectionalLightColor;
        light.Intensity = data.DirectionalLightIntensity;
        light.Transform.LocalEuler = new Vector3(data.LightDirectionAngle, data.Time / WorldCycle.HoursPerDay * 360, 0);
    }
}
