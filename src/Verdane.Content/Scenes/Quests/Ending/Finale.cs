namespace Verdane.Content.Scenes;

/// <summary>What the last quest changes in the world: it is told by night, the light burns from then on, and two films close it.</summary>
internal static class Finale
{
    private const float LampHeight = 13.4f;
    private const float Reach = 150;

    private static StoryQuest Quest => NorthChapter.GullPoint.Quest;

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Finale");
        var stand = NorthChapter.GullPoint["Stand"];
        root.Add(new QuestFilm { quest = Quest, afterStep = stand, film = EndingFilms.Answer });
        root.Add(new QuestFilm { quest = Quest, film = EndingFilms.Morning });
        AddLamp(root.Child("Lamp"));
        AddCutters(root.Child("Cutters").At(Places.Lighthouse.Center with { Y = Island.SeaLevel }));
    }

    /// <summary>Has night fall on the way to Gull Point, and the day break on the way home.</summary>
    public static void SetHours(WorldCycle clock) => clock.Object.Add(new StoryHours
    {
        worldCycle = clock,
        quest = Quest,
        hours =
        [
            new(FirstStep: 1, From: 21.8f, Until: 3.5f, Places.Lighthouse.Center),
            new(Quest.QuestSteps.Count - 1, From: 5.4f, Until: 6.8f, Places.Camp.Center),
        ],
    });

    /// <summary>Adds the cutters, which lie off the headland without a light until they have answered.</summary>
    private static void AddCutters(SceneObject root)
    {
        var lights = new List<SceneObject>();
        foreach (var (x, z, yaw) in new[] { (118f, 34f, 20f), (131, -14, 355), (112, -62, 335) })
        {
            var cutter = root.Child("Cutter").At(x, 0, z).Turned(yaw);
            cutter.Add(Ships.Cutter);
            lights.Add(cutter.Child("Lights").Inactive());
            lights[^1].Add(Ships.CutterLights);
        }

        root.Add(new QuestCompletedInteraction { quest = Quest, afterStep = NorthChapter.GullPoint["Stand"] }).OnCompletedQuest
            .Wire(() => lights.ForEach(light => light.SetActive(true)));
    }

    private static void AddLamp(SceneObject root)
    {
        root.At(Island.PosesOf(Landmarks.Lighthouse)[0].Position + Vector3.Up * LampHeight);
        var lens = root.Child("Lens");
        var lamp = new LighthouseLamp { lightingStep = NorthChapter.GullPoint["Lamp"], lens = lens };
        foreach (var yaw in new[] { 0f, 180 })
        {
            lamp.beams.Add(Beams.Beam(lens.Child("Far").Turned(yaw, pitch: 2), Palette.Lamplight.WithAlpha(0.6f), Reach, spread: 16));

            // Whoever looks down on the headland sees what falls on the ground.
            var spill = lens.Child("Spill").Turned(yaw, pitch: 33);
            lamp.beams.Add(Beams.Beam(spill, Palette.Lamplight.WithAlpha(0.4f), length: 27, spread: 9));
            lamp.lights.Add(spill.Child("Pool").At(0, 0, 19).Add(new PointLight { Color = Palette.Lamplight, Range = 17, Intensity = 1.8f }));
        }

        root.Add(lamp);
    }
}
