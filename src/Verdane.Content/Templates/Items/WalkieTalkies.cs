/*
 * Holds two separate steps for radio talk. AddNoises gives a TalkController its radio sounds and
 * the settings of its voice effects. Add builds a screen on an item and links it to a
 * WalkieTalkieController, so the item's behavior must already be on the root.
 */
namespace Verdane.Content.Templates;

/// <summary>What makes an item a walkie-talkie, and what one does to a voice.</summary>
public static class WalkieTalkies
{
    private static readonly Color Ink = Color.Hex(0xB8F28C);

    /// <summary>
    /// Returns the same speaker in its own type, so the call can wrap a new controller where it is
    /// assigned.
    /// </summary>
    public static T AddNoises<T>(T speaker)
        where T : TalkController
    {
        speaker.radioIntroSound = RadioSounds.Intro;
        speaker.radioIdleSound = RadioSounds.Idle;
        speaker.radioOutroSound = RadioSounds.Outro;
        speaker.highpassLerpRange = (10, 700);
        // Rises in a straight line from 0 at 0.3 to 1 at 1, so 0.65 gives a half.
        speaker.additionalEffectsVolumeCurve = Curve.Linear((0.3f, 0), (1, 1));
        return speaker;
    }

    public static void Add(SceneObject root)
    {
        var display = root.Child("Display").Inactive();
        // The layout hands out its pieces as it is built, and the screen below needs them. The
        // label for no signal stands outside the signal group, and is passed on both as an object
        // and as a text.
        FrontEnd.Current.Fittings.AddScreen(display, Ui.Plate(
            Ui.Cover(Ink.WithAlpha(0.12f)).Rounded(Theme.Radius).As(out var backlight),
            Ui.Row(
                Ui.Icon(Icons.Signal).Colored(Ink).As(out var signal),
                Ui.Strong().Colored(Ink).As(out var state),
                Ui.Small().OneLine().As(out var receiving)).As(out var signalGroup),
            Ui.Strong().Colored(Ink).As(out var noSignal)));
        root.Add(new WalkieTalkieController
        {
            itemBehavior = root.Require<ItemBehavior>(),
            turnOnEmiter = root.AddEmitter(RadioSounds.Intro),
            turnOffEmiter = root.AddEmitter(RadioSounds.Outro),
            walkieTalkieScreen = display.Add(new WalkieTalkieScreen
            {
                backlight = backlight.Object,
                signalGroup = signalGroup.Object,
                signalImage = signal.Object,
                noSignalGroup = noSignal.Object,
                stateLabel = state,
                recivingLabel = receiving,
                noSignalLabel = noSignal,
            }),
        });
    }
}
