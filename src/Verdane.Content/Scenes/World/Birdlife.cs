/*
 * Builds a flock each of finches, crows and bats, and one controller that holds them by time of
 * day and season. The birds come from templates made by Flier, while the flocks share one area
 * size. The controller needs the scene's WorldCycle, and is itself handed to the landing zone
 * manager, so it is built in between.
 */
namespace Verdane.Content.Scenes;

/// <summary>The flocks over the player's head.</summary>
internal static class Birdlife
{
    /// <summary>Larger than life, to be made out from the camera's height.</summary>
    private const float Size = 1.3f;

    /// <summary>
    /// Half extents, as halfArea takes them: the full box is 30 by 2.4 by 22.
    /// </summary>
    private static readonly Vector3 Range = new(15, 1.2f, 11);

    private static readonly Template Finch = Flier("Finch", Wildlife.Finch, WildlifeClips.Flap, WildlifeClips.Glide);
    private static readonly Template Crow = Flier("Crow", Wildlife.Crow, WildlifeClips.Flap, WildlifeClips.Glide);
    /// <summary>
    /// The same clip serves for flapping and gliding, so a bat's wings do not come to rest in a
    /// glide.
    /// </summary>
    private static readonly Template Bat = Flier("Bat", Wildlife.Bat, WildlifeClips.Flutter, WildlifeClips.Flutter);

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Flocks");
        var finches = root.Child("Finches").Add(new Flock { bird = Finch, halfArea = Range });
        var crows = root.Child("Crows").Add(new Flock { bird = Crow, halfArea = Range });
        var bats = root.Child("Bats").Add(new Flock { bird = Bat, kind = FlierKind.Bat, halfArea = Range });
        // Only the day changes with the season, from finches to crows; bats have the night in
        // both.
        var overhead = root.Add(new BirdsFlockAbovePlayerController
        {
            defaultFlock = finches,
            worldCycle = scene.Find<WorldCycle>(),
            animalsAmount = 6,
            abovePlayerHeightRange = (4.5f, 40),
            flocks =
            [
                new(DayNightType.Day, SeasonEventType.None, finches),
                new(DayNightType.Night, SeasonEventType.None, bats),
                new(DayNightType.Day, SeasonEventType.Halloween, crows),
                new(DayNightType.Night, SeasonEventType.Halloween, bats),
            ],
        });
        scene.Add(new BirdsLandingZoneManager { birdsFlockAbovePlayerController = overhead });
    }

    private static Template Flier(string name, Figure figure, MotionClip flap, MotionClip glide) => new(name, root =>
    {
        // The size is set on the root, so it carries over to the body below it.
        var body = root.Scaled(Size).Child("Body");
        figure.AddTo(body);
        root.Add(new FlockBird { animator = body.Add(new MotionPlayer(flap)), flap = flap, glide = glide, perch = WildlifeClips.Perch });
    });
}
