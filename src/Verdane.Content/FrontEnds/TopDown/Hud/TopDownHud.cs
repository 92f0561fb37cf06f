/*
 * Builds the layer of the HUD that depends on what is in hand: the readout, the touch controls,
 * the treasure hint, the detector's light and the list of speakers. Add creates the readout and
 * the controls first and lets the HudArrangement place the readout. YieldToWindow and the
 * ReadyWeapon methods are helpers for other builders, such as ControlHints, which uses both.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The parts of the HUD that follow the held item, and the controls or the hints for them.</summary>
internal static class TopDownHud
{
    /// <summary>
    /// The recipe for one speaker's label, which Speakers hands to its controller as the prefab.
    /// The name's label is made first because the indicator refers to it.
    /// </summary>
    private static readonly Template VoiceLabel = new("VoiceLabel", root =>
    {
        root.Shows(Ui.Plate(Ui.Row(Ui.Icon(Icons.Microphone, 16).Colored(Theme.Good), Ui.Strong().Untrusted().As(out var name))));
        root.Add(new TopDownVoiceIndicator { playerNameLabel = name });
    });

    public static void Add(SceneDraft scene, HudArrangement arrangement)
    {
        // The readout and the controls must both exist before the layer, since HeldItemCorner
        // takes them: ThumbHud searches the controls for the ring of quick slots that its readout
        // yields to. The controls are built without a touch screen too, but with isShown false.
        var readout = HeldItemReadout(arrangement.ReadoutPicture, out var amount);
        var controls = TouchControls.Build(isShown: scene.FrontEnd.HasTouchScreen);
        scene.Child("TopDownHud").Hud(
            HudOrders.HeldItem,
            arrangement.HeldItemCorner(readout, amount, controls),
            controls,
            Ui.Column(HintPicture(), DetectorLight()).Docked(Dock.Bottom, arrangement.HintHeight),
            Speakers().Docked(Dock.Left));
    }

    /// <summary>Takes away what does nothing while a window is open. The one at a campfire would leave it in view.</summary>
    public static void YieldToWindow(Component part) =>
        part.Object.Add(new YieldingGroup { group = part.Object.Add(new UiGroup()), isPlaceTaken = static () => !UiWindow.IsUIClosed() });

    /// <summary>A picture for the control that changes weapons. It is blank until the gun in hand is of no more use.</summary>
    public static Image ReadyWeapon(float size) => ReadyWeapon(size, out _);

    /// <summary>One that replaces a button's picture, and can be tapped.</summary>
    public static Image ReadyWeaponButton(float size, Image usualIcon)
    {
        // The hint is already attached to the picture, so the button and the usual icon are filled
        // in afterwards. A plain ReadyWeapon leaves both unset.
        var picture = ReadyWeapon(size, out var hint);
        (hint.usualIcon, hint.button) = (usualIcon, picture.Object.Add(new Button()).OnClick(hint.TakeInHand));
        return picture;
    }

    private static Image ReadyWeapon(float size, out ReadyWeaponHint hint)
    {
        var icon = Ui.Icon(size: size).Named("ReadyWeapon");
        // The hint sits on the icon's own object and is handed out, so that ReadyWeaponButton can
        // complete it.
        hint = icon.Object.Add(new ReadyWeaponHint { icon = icon, weaponSlots = EquipmentTiles.WeaponSlots.Length });
        return icon.With(new ChangedIconEffect { icon = icon });
    }

    private static StackLayout HeldItemReadout(float pictureSize, out Label amount)
    {
        var panel = Ui.Plate(Ui.Row(
            Ui.Icon(size: pictureSize).As(out var icon), Ui.Heading().MinWidth(pictureSize).RightAligned().As(out amount)));
        // A lambda cannot capture an out parameter, so count is a local that refers to the same
        // label as amount.
        var (holder, count) = (panel.Named("HeldItem").Pad(14, 4).Object, amount);
        // The setting switches the number alone. The icon stays, and so does the label's object.
        holder.Add(new DisplaySettingSwitch(UserInterfaceDisplaySettings.AmmoCounter, isShown => count.Enabled = isShown));
        // The displayers all share one icon and one label, so just one of them should be writing
        // at a time. A displayer for another kind of item belongs in this list with the same two.
        return panel.With(new TopDownWeaponUIController
        {
            usageDisplayers =
            [
                holder.Add(new FirearmAmmoDisplayer
                {
                    ammoImage = icon,
                    ammoText = amount,
                    normalColor = Theme.Text,
                    noAmmoColor = Theme.Danger,
                }),
                holder.Add(new BowAmmoDisplayer { ammoImage = icon, ammoText = amount }),
                holder.Add(new CanteenAmountDisplayer { itemImage = icon, amountText = amount }),
            ],
        });
    }

    private static StackLayout HintPicture() => Ui.Plate(Ui.Icon(size: 170).As(out var picture)).Named("TreasureHint")
        .With(new TopDownTreasureHintUIController { hintImage = picture });

    /// <summary>
    /// The light is made in the same colour as unlitColor, so it looks unlit before the controller
    /// first touches it.
    /// </summary>
    private static StackLayout DetectorLight() =>
        Ui.Plate(Ui.Row(Ui.Circle(Theme.Faint, 20).As(out var light), Ui.Strong("TopDown_Detector"))).Named("DetectorLight")
            .With(new TopDownMetalDetectorUIController
            {
                metalDetectorItem = GameItems.MetalDetector,
                indicatorImage = light,
                unlitColor = Theme.Faint,
                litColor = Theme.Good,
            });

    private static StackLayout Speakers()
    {
        var list = Ui.Column().Named("Speakers").Gap(Theme.Tight);
        // The column is both the controller's own object and the parent for the labels, and it
        // starts out empty.
        return list.With(new TopDownVoiceIndicatorsUIController { indicatorPrefab = VoiceLabel, indicatorParent = list.Object });
    }
}
