namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The HUD of a phone, which leaves the lower corners to the thumbs.</summary>
internal sealed class ThumbHud : HudArrangement
{
    public override float TalkWidth => 500;

    /// <summary>It just fits between the chat's button and the one to interact.</summary>
    public override Vector2 TalkPlace => new(23, 8);

    public override float LevelUpHeight => 106;

    /// <summary>The player's feet are nearer to the edge.</summary>
    public override float HintHeight => 8;

    public override float MapSize => 150;

    public override float ShortcutSize => TouchControls.ButtonSize;

    public override Axis ShortcutAxis => Axis.Horizontal;

    public override bool IsLow => true;

    public override float ReadoutPicture => 30;

    /// <summary>A thumb needs the edge below the map, so everything is beside it.</summary>
    public override StackLayout MapCorner(StackLayout shortcuts, UiRect map, StackLayout tracker)
    {
        var faint = tracker.Object.Add(new FaintOverPeople());
        foreach (var part in tracker.Object.Children)
            faint.surfaces.Add(part.Require<Image>());
        foreach (var words in tracker.Object.GetAllInChildren<Label>(includeInactive: true))
            words.Outlined();
        return Ui.Row(Ui.Column(shortcuts, tracker).Gap(8).Across(Align.End), map).Gap(8).Across(Align.Start);
    }

    /// <summary>The large button tells what is held, so the readout is for the number alone. The ring of quick slots reaches over it.</summary>
    public override StackLayout HeldItemCorner(StackLayout readout, Label amount, UiRect controls)
    {
        var ring = controls.Object.GetInChildren<TouchItemWheelInput>(includeInactive: true)!.weaponButtonsParent;
        readout.Group(out var group)
            .With(new YieldingGroup { group = group, isPlaceTaken = () => !amount.Object.IsActive || ring.IsActive });
        return Ui.Column(readout).Docked(Dock.BottomRight, 16).Shifted(0, 264);
    }
}
