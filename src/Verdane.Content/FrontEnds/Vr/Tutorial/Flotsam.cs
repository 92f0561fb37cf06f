/*
 * Builds the small practice scene that lies on top of the island while a newcomer learns to use
 * their hands. Define first wires the loading: the scene brings in the island once it is loaded
 * itself, and loads the island again when the last lesson is completed. It then sets out a stand
 * of bottles and a heap of coconuts with a ball, both placed from the shore's arrival pose. Leave
 * makes each loose thing from a model and a mass.
 */
namespace Verdane.Content.FrontEnds.Vr;

/// <summary>
/// What the tide has left by the raft for somebody who is new to their hands: things to pick up, and bottles to throw them at. It is a game
/// scene of its own, which only the newcomer's game has, and only until the lessons are over.
/// </summary>
internal static class Flotsam
{
    public const SceneName Name = SceneName.Tutorial_GS;

    /// <summary>
    /// Top of the plank, on which the bottles stand. The plank is 0.06 thick and its middle is put
    /// 0.03 lower, at 0.59.
    /// </summary>
    private const float PlankHeight = 0.62f;

    private static readonly Vector3[] Nuts = [new(0.3f, 0.1f, 0), new(0.62f, 0.1f, 0.2f), new(0.42f, 0.1f, -0.3f)];

    private static readonly Model Stand = new("Flotsam stand", m =>
    {
        m.Box(1.9f, 0.06f, 0.34f, Palette.Driftwood.Tone(1.2f), 0.012f).Mottle(0.08f).At(0, PlankHeight - 0.03f, 0).Solid();
        m.Blob(0.34f, Palette.Rock).Scale(1, 1.05f, 0.8f).At(0.62f, 0.22f, 0).Solid().MirrorX();
        m.Block(0.07f, 1.55f, 0.07f, Palette.Driftwood).Shade().At(0.8f, -0.15f, -0.34f).MirrorX();
        m.Box(2, 0.34f, 0.04f, Palette.WoodLight, 0.012f).Mottle(0.06f).Turn(z: 2).At(0, 1.22f, -0.29f);
        m.Text("TRY YOUR HANDS", 0.15f, Palette.Navy).Turn(z: 2).At(0, 1.22f, -0.266f);
    });

    private static readonly Model Coconut = new("Coconut", m =>
    {
        m.Blob(0.075f, Palette.Bark.Tone(1.2f)).Scale(1, 1.12f, 1).Mottle(0.1f);
        m.Disc(0.012f, Palette.Black, 6).At(0.02f, 0.084f, 0).Around(3);
    });

    private static readonly Model BeachBall = new("Beach ball", m =>
    {
        var ball = m.Ball(0.17f, Palette.White, 12);
        for (var stripe = 0; stripe < 3; stripe++)
        {
            // The stripes are centred on 45, 165 and 285 degrees, and each takes the faces within
            // 30 degrees of its middle. That leaves white gaps of 60 degrees between them.
            var middle = Quaternion.FromYaw(stripe * 120 + 45) * Vector3.Forward;
            ball.PaintFaces(new[] { Palette.Red, Palette.Yellow, Palette.Blue }[stripe], (at, _) => Vector3.Angle(at.Flat, middle) < 30);
        }
    });

    /// <param name="island">The game scene that it lies on top of.</param>
    public static SceneDefinition Define(SceneName island) => new(SceneNamesConverter.GetSceneName(Name), scene =>
    {
        var level = scene.Child("Level");
        level.Add(new GameSceneLoadedEvent { specifiedScene = Name, runOnStart = true }).OnLoaded
            .Wire(level.Add(new LoadGameSceneActivity { sceneToLoad = island, removeRemainingScenes = false }).RunActivity);
        // Unlike the load above, this one does not ask for the other scenes to be kept.
        var clearing = new LoadGameSceneActivity { sceneToLoad = island, asActiveScene = false, waitForUnloadRemainingScenes = false };
        level.Add(new TutorialPartEvent { tutorialState = TutorialProgressionState.EverythingCompleted }).activityToRun
            .Wire(level.Add(clearing).RunActivity);

        var arrival = Places.Shore.Arrival.Pose;
        var stand = scene.Child("Flotsam");
        stand.Transform.Pose = new Pose(Island.OnGround(arrival * new Vector3(-4.2f, 0, 3.4f)), Facing.South - 30);
        stand.AddSolid(Stand);
        // Puts the bottles at x -0.6, -0.2, 0.2 and 0.6, water and soda by turns.
        for (var bottle = 0; bottle < 4; bottle++)
            Leave(stand, bottle % 2 == 0 ? FoodModels.WaterBottle : FoodModels.Soda, new(bottle * 0.4f - 0.6f, PlankHeight, 0.02f), 0.15f);

        var heap = scene.Child("Heap").At(Island.OnGround(arrival * new Vector3(-1.6f, 0, 1.4f)));
        foreach (var spot in Nuts)
            Leave(heap, Coconut, spot, 0.6f);
        Leave(heap, BeachBall, new(-0.3f, 0.2f, 0.3f), 0.2f);
    });

    private static void Leave(SceneObject parent, Model model, Vector3 spot, float mass)
    {
        var thing = parent.Child(model.Name).At(spot).OnLayer(LayerType.Item);
        thing.AddLoose(model, mass);
    }
}
