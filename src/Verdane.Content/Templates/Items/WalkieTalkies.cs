namespace Verdane.Content.Templates;

/// <summary>What makes an item a walkie-talkie.</summary>
public static class WalkieTalkies
{
    private static readonly Color Ink = Color.Hex(0xB8F28C);

    public static void Add(SceneObject root)
    {
        // The display is far too small to read from above, so it is shown on the HUD.
        var display = root.Child("Display").Inactive();
        display.Hud(HudOrders.HeldItem, Ui.Plate(
            Ui.Cover(Ink.WithAlpha(0.12f)).Rounded(Theme.Radius).As(out var backlight),
            Ui.Row(
                Ui.Icon(Icons.Signal).Colored(Ink).As(out var signal),
                Ui.Strong().Colored(Ink).As(out var state),
                Ui.Small().OneLine().As(out var receiving)).As(out var signalGroup),
            Ui.Strong().Colored(Ink).As(out var noSignal)).Docked(Dock.Bottom).Shifted(0, 150));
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
