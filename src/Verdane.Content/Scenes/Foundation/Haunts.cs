/*
 * Adds search beams, crows and candles to the abandoned places. Beams go on the island's
 * floodlights, the rest into the graveyard. Beams and crows share a pattern, a trigger zone wired
 * to an effect that waits until someone walks in, while the candles need no trigger.
 */
namespace Verdane.Content.Scenes;

/// <summary>Small things that make the abandoned places seem watched.</summary>
internal static class Haunts
{
    private const int CandleSeed = 75;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Haunts");
        foreach (var pose in Island.PosesOf(IndustrialProps.Floodlight))
            AddSearchBeam(root.Child("Floodlight").At(pose));
        AddCrows(root.Child("Crows").At(Places.Graveyard.Center));
        // Six tenths of the radius keeps the candles well inside the graveyard, and the fixed seed
        // keeps them at the same spots.
        foreach (var spot in Island.ClearSpots(Places.Graveyard.Center, Places.Graveyard.Radius * 0.6f, count: 8, CandleSeed))
            AddCandles(root.Child("Candles").At(spot));
    }

    /// <summary>Snaps on for a while when any player walks in front of the mast.</summary>
    private static void AddSearchBeam(SceneObject root)
    {
        // Light, switch sound and timer share one object that starts inactive, so waking it sets
        // off all three. Walking in while it is lit changes nothing, as it is active already.
        var beam = root.Child("Beam").At(0, 4, 0.4f).Turned(0, pitch: 42).Inactive();
        beam.Add(new PointLight { Color = Color.Hex(0xDCE8FF), Range = 14, ConeAngle = 55, Intensity = 2 });
        beam.Add(new SoundSource { Clip = UiSounds.Switch, Bus = GameAudio.Sound, PlaysOnEnable = true, Positional = 1, FarDistance = 30 });
        beam.Add(new TimedDisabler());

        // A sibling of the beam, not its child, or it would be inactive with it and could never
        // wake it. At 4.5 out with a radius of 4 it covers 0.5 to 8.5 in front of the mast.
        var sensor = root.Child("Sensor").At(0, 0, 4.5f).OnLayer(LayerType.GameLogic);
        sensor.AddTrigger(radius: 4);
        sensor.Add(new ByTagTriggerEvents { targetTag = GameTags.Player }).OnTriggerEnterEvent.Wire(() => beam.SetActive(true));
    }

    /// <summary>Adds crows, which greet whoever comes about every second time.</summary>
    private static void AddCrows(SceneObject root)
    {
        var voice = root.Add(new AudioEmiter { audioSettings = new AudioData { MinDistance = 15, MaxDistance = 60 } });
        root.Add(new RandomLocalPlayerTriggerEvents
        {
            localPlayerTriggerEvents = root.AddPlayerZone(Places.Graveyard.Radius),
            chanceForInvoke = 0.5f,
        }).OnTriggerEnterEvent.Wire(() => voice.Play(AnimalSounds.Crow));
    }

    private static void AddCandles(SceneObject root)
    {
        var wax = root.Add(GraveyardProps.Candles);
        wax.CastsShadows = false;
        root.Add(new MaterialColorRandomizer
        {
            renderers = [wax],
            colorsScope = new Gradient((0, Color.Hex(0xE0523C)), (0.6f, Color.Hex(0xF2B24A)), (1, Color.Hex(0xF6EBC8))),
        });
    }
}
