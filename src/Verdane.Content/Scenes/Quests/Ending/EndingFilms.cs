namespace Verdane.Content.Scenes;

/// <summary>The two films that close the story. Nothing of the HUD lies over them.</summary>
internal static class EndingFilms
{
    private const float TitleSeconds = 8;
    private const float RollLine = 34;

    /// <summary>Out of sight of the island.</summary>
    private static readonly Vector3 StageDoor = new(0, 0, 3000);

    public static readonly Film Answer = new(nameof(Answer), NightWatch.Length, root =>
        Stage(root, Headland.Air, (set, camera) => new NightWatch(set, camera)))
    {
        Sound = MusicTracks.Landfall,
    };

    public static readonly Film Morning = new(nameof(Morning), FirstLight.Length, root =>
    {
        var logo = Artwork.Logo().Docked(Dock.Center).Shifted(0, 225).Group(out var title);
        var roll = Roll().Group(out var deeds);
        var show = Stage(root, FirstLight.Air, (set, camera) => new FirstLight(set, camera), roll, logo);
        var titleAt = FirstLight.Length - TitleSeconds;
        return seconds =>
        {
            show(seconds);
            deeds.Alpha = Scalar.Smooth(0, 2, seconds);
            roll.Rect.Offset = roll.Rect.Offset with { Y = Scalar.Mix(-roll.Rect.Height, UiCanvas.DesignSize.Y, seconds / titleAt) };
            title.Alpha = Scalar.Smooth(titleAt, titleAt + 2, seconds) * Scalar.Smooth(FirstLight.Length, FirstLight.Length - 1, seconds);
        };
    })
    {
        Sound = MusicTracks.Camp[0],
    };

    /// <summary>The quests of the story by chapter, to rise past the picture. It is longer than the screen, to which a layout would fit it.</summary>
    private static StackLayout Roll()
    {
        var lines = Campaign.All.SelectMany(chapter => chapter.Select(quest => Ui.Strong(quest.titleLocKey))
            .Prepend(Ui.Section(chapter.LocationNameLocalizationKey)));
        var roll = Ui.Column([.. lines.Select(line => line.Outlined().MinHeight(RollLine))]).Gap(0).Docked(Dock.BottomRight, 90);
        roll.Rect.Sizing = roll.Rect.Sizing with { FitsHeight = false };
        return roll.With(new LayoutSizeToContentAdjuster { thisLayout = roll });
    }

    private static Action<float> Stage(
        SceneObject screen, Atmosphere air, Func<SceneObject, Camera, IFilmSet> build, params Component[] captions)
    {
        var stage = new SceneObject("Film set").At(StageDoor);
        screen.Add(new ComponentLifecycleEvents()).OnDestroyEvent += () => stage.Destroy();
        var picture = new CameraTexture((int)Display.Size.X, (int)Display.Size.Y);
        var camera = stage.Child("Camera").Add(new Camera { Target = picture, Far = 900, Atmosphere = air });
        var set = build(stage, camera);
        screen.Shows([Ui.Picture(picture).Stretched().As(out var view), .. captions]).Stretched();
        return seconds => view.Alpha = set.Show(seconds);
    }
}
