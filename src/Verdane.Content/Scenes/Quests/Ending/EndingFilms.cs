/*
 * Declares the two closing films, each as a length, a sound and a function that builds the film on
 * a screen object and returns what shows each moment. Both go through Stage, which sets up a stage
 * far from the island, films it with its own camera into a texture and stretches that over the
 * screen. What the set's Show returns becomes the picture's alpha.
 */
namespace Verdane.Content.Scenes;

/// <summary>The two films that close the story. Nothing of the HUD lies over them.</summary>
internal static class EndingFilms
{
    private const float TitleSeconds = 8;

    /// <summary>Out of sight of the island.</summary>
    private static readonly Vector3 StageDoor = new(0, 0, 3000);

    public static readonly Film Answer = new(nameof(Answer), NightWatch.Length, root =>
        Stage(root, Headland.Air, (set, camera) => new NightWatch(set, camera)))
    {
        Sound = MusicTracks.Landfall,
    };

    public static readonly Film Morning = new(nameof(Morning), FirstLight.Length, root =>
    {
        // The film ends on a sky that leaves it room above the lighthouse.
        var logo = Artwork.Logo().Docked(Dock.Top, 24).Group(out var title);
        var show = Stage(root, FirstLight.Air, (set, camera) => new FirstLight(set, camera), logo);
        // FirstLight lasts 21 seconds, so the title comes up from 13 to 15 and goes again from 20
        // to 21. The second Smooth has its bounds reversed, which makes it fall.
        var titleAt = FirstLight.Length - TitleSeconds;
        return seconds =>
        {
            show(seconds);
            title.Alpha = Scalar.Smooth(titleAt, titleAt + 2, seconds) * Scalar.Smooth(FirstLight.Length, FirstLight.Length - 1, seconds);
        };
    })
    {
        Sound = MusicTracks.Camp[0],
    };

    private static Action<float> Stage(
        SceneObject screen, Atmosphere air, Func<SceneObject, Camera, IFilmSet> build, Component? caption = null)
    {
        var stage = new SceneObject("Film set").At(StageDoor);
        // The stage is no child of the screen, so it has to be destroyed along with it here.
        screen.Add(new ComponentLifecycleEvents()).OnDestroyEvent += () => stage.Destroy();
        var picture = new CameraTexture((int)Display.Size.X, (int)Display.Size.Y);
        var camera = stage.Child("Camera").Add(new Camera
        {
            Target = picture,
            Far = 900,
            Atmosphere = air,
            Layers = ~LayersConverter.GetLayerMask(ClockRig.SunLayer),
        });
        var set = build(stage, camera);
        screen.Shows(Ui.Picture(picture).Stretched().As(out var view), caption).Stretched();
        return seconds => view.Alpha = set.Show(seconds);
    }
}
