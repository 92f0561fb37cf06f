/*
 * Defines two films, each a length and a builder that lays out widgets and returns a function of
 * the time in seconds. That function works out opacity and movement from the time alone and keeps
 * no state between calls; Envelope supplies the fades.
 */
namespace Verdane.Content.Screens;

/// <summary>The splash and the intro.</summary>
internal static class GameFilms
{
    private const float SplashSeconds = 2.2f;
    private const float CardSeconds = 4.5f;
    private const float FadeSeconds = 0.6f;

    private static readonly string[] IntroCards = ["Intro_1", "Intro_2", "Intro_3"];

    public static readonly Film Splash = new(nameof(Splash), SplashSeconds, root =>
    {
        var screens = FrontEnd.Current.Screens;
        root.Shows(screens.SplashBackdrop(), Artwork.Logo().Docked(screens.SplashDock, 70).Group(out var logo)).Stretched();
        return seconds => logo.Alpha = Envelope(seconds, SplashSeconds);
    });

    /// <summary>
    /// Static fields are set in the order they are written, so IntroCards must stay above this
    /// line, which reads its length: 3 cards of 4.5 seconds make 13.5.
    /// </summary>
    public static readonly Film Intro = new(nameof(Intro), CardSeconds * IntroCards.Length, BuildIntro) { Sound = AmbientSounds.Beach };

    private static Action<float> BuildIntro(SceneObject root)
    {
        var cards = Array.ConvertAll(
            IntroCards,
            key => Ui.Text(key).TextSize(Theme.HeadingText).Centered().Width(860).Docked(Dock.Bottom, 90));
        root.Shows(
        [
            Artwork.Dusk(),
            Artwork.At(Ui.Icon(Artwork.Boat, 84).Colored(Artwork.Night), 0, 0.33f).As(out var boat),
            .. cards,
            Ui.Cover(Artwork.Night).As(out var blackout),
        ]).Stretched();

        return seconds =>
        {
            var progress = seconds / Intro.Seconds;
            boat.Rect.AnchorMin = boat.Rect.AnchorMax = new Vector2(Scalar.Mix(0.1f, 0.33f, progress), 0.28f + 0.07f * progress);
            boat.Transform.LocalScale = new Vector3(Scalar.Mix(1.2f, 0.6f, progress));
            boat.Transform.LocalEuler = new Vector3(0, 0, 4 * MathF.Sin(seconds * 1.7f));
            blackout.Alpha = 1 - Envelope(seconds, Intro.Seconds);
            // Each card runs on its own clock: at 5 seconds card 1 is at 0.5, while card 0 is past
            // its span and card 2 before it, both at 0.
            for (var card = 0; card < cards.Length; card++)
                cards[card].Alpha = Envelope(seconds - card * CardSeconds, CardSeconds);
        };
    }

    /// <summary>
    /// With a length of 4.5 this rises until 0.6, stays at 1 until 3.9 and is back at 0 by 4.5;
    /// outside the span it is 0.
    /// </summary>
    private static float Envelope(float seconds, float length) =>
        Scalar.Smooth(0, FadeSeconds, seconds) * Scalar.Smooth(length, length - FadeSeconds, seconds);
}
