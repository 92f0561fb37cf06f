/*
 * Photographs the practice yard on the island from fixed viewpoints, by day and then by night.
 * Draw lays out the yard, builds the island, loads the yard's scene on top and lets it run for a
 * while before the first picture.
 */
using Verdane.Content.FrontEnds.Vr;

namespace Verdane.Gallery;

/// <summary>The practice yard of the VR build, from the air and from the eyes of someone who walks round it.</summary>
internal sealed class YardSheet : ISheet
{
    /// <summary>
    /// Both points are offsets from PracticeYard.Center, so the views move with the yard.
    /// </summary>
    private static readonly (Vector3 From, Vector3 To)[] Views =
    [
        (new(0, 17, -19), new(0, 0, -1)),
        (new(-13, 1.7f, 6), new(0, 1, 2)),
        (new(0, 1.7f, 4), new(0, 0.9f, 2.2f)),
        (new(0, 1.7f, 3.6f), new(0, 1.1f, -6)),
        (new(-0.8f, 1.7f, 4.6f), new(-0.8f, 1.2f, 7)),
        (new(-2.5f, 1.65f, 3.7f), new(-2.5f, 1, 2.9f)),
        (new(2.5f, 1.7f, 4.2f), new(7, 0.9f, -1.5f)),
        (new(4, 1.7f, 3.5f), new(6.8f, 1.4f, 5.2f)),
        (new(-2, 1.7f, 5), new(-7.5f, 1.2f, 0)),
        (new(-9, 1.7f, 0.5f), new(-7.5f, 1.6f, -4)),
    ];

    public string Name => "yard";

    public void Draw(Studio studio)
    {
        PracticeYard.LayOut();
        var set = new IslandSet(studio);
        var frontEnd = FrontEnd.Of(BuildKind.Vr);
        Stage.Define(new SceneDefinition("Yard", scene => PracticeYard.Add(new SceneDraft(scene, SceneName.Verdane, frontEnd))));
        // Additive keeps the island and the studio on the stage while the yard is loaded.
        Stage.LoadNow("Yard", SceneLoadMode.Additive);
        // Runs two seconds of game time, 120 steps of a sixtieth, so the yard has started up
        // before it is shot.
        for (var frame = 0; frame < 120; frame++)
            studio.Host.Step(1 / 60f);
        foreach (var isNight in (ReadOnlySpan<bool>)[false, true])
        {
            set.SetNight(isNight);
            studio.Save(isNight ? "Yard at night" : "Yard",
                [.. Views.Select(view => studio.Shoot(PracticeYard.Center + view.From, PracticeYard.Center + view.To, 62))], columns: 2);
        }
    }
}
