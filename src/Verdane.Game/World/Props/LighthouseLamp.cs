/*
 * Checks the quest on a half-second timer to switch the lens, and while it is on, turns it and
 * scales beams and lights by the night value. Full strength is read from the first beam and the
 * first light, so neither list may be empty.
 */
namespace Verdane.Game.World;

/// <summary>Turns once the story has lit it. Its beams show as far as the night is dark.</summary>
public sealed class LighthouseLamp : Component
{
    private const float DegreesPerSecond = 24;

    [Wired] internal StoryQuestStep lightingStep;
    [Wired] internal SceneObject lens;
    internal List<LineVisual> beams = [];
    internal List<PointLight> lights = [];

    private float beamStrength;
    private float lightStrength;

    protected override void OnCreate()
    {
        lens.SetActive(false);
        beamStrength = beams[0].Color.A;
        lightStrength = lights[0].Intensity;
        CallEvery(0.5f, () => lens.SetActive(QuestsManager.Instance.IsQuestStepCompleted(lightingStep)));
    }

    protected override void OnFrame()
    {
        if (!lens.IsActive)
            return;

        // Taken from the clock and not summed up, the angle completes a turn every 15 seconds.
        lens.Transform.LocalEuler = new Vector3(0, Time.Now * DegreesPerSecond % 360, 0);
        var night = Atmosphere.Current.Night;
        foreach (var beam in beams)
            beam.Color = beam.Color.WithAlpha(beamStrength * night);
        foreach (var light in lights)
            light.Intensity = lightStrength * night;
    }
}
