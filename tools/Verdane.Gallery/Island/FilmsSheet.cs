/*
 * Builds each closing film under its own root and shoots it every three seconds. The sun is put
 * out first for both films, and Shoot then sets the air, shows each moment and removes the set
 * before the next film is built.
 */
namespace Verdane.Gallery;

/// <summary>Moments of the films that close the story.</summary>
internal sealed class FilmsSheet : ISheet
{
    private const float SecondsBetween = 3;

    public string Name => "films";

    public void Draw(Studio studio)
    {
        Stage.Find<SunLight>()!.Enabled = false;
        studio.Camera.Far = 900;
        Shoot(studio, "Answer", Headland.Air, NightWatch.Length, root => new NightWatch(root, studio.Camera));
        Shoot(studio, "Morning", FirstLight.Air, FirstLight.Length, root => new FirstLight(root, studio.Camera));
    }

    private static void Shoot(Studio studio, string name, Atmosphere air, float length, Func<SceneObject, IFilmSet> build)
    {
        if (!studio.Wants(name))
            return;

        studio.Camera.Atmosphere = air;
        var root = new SceneObject(name);
        var set = build(root);
        var pictures = new List<Texture>();
        // Starts half a step in, so each picture stands for the middle of its three seconds: a
        // film of 10 seconds gives 1.5, 4.5 and 7.5.
        for (var seconds = SecondsBetween / 2; seconds < length; seconds += SecondsBetween)
        {
            set.Show(seconds);
            pictures.Add(studio.Shoot());
        }

        studio.Save(name, pictures, columns: 3, shrink: 2);
        root.DestroyNow();
    }
}
