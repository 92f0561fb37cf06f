using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Screens for two thumbs.</summary>
internal sealed class PhoneScreenFittings : TopDownScreenFittings
{
    /// <summary>
    /// On a screen 15 cm across, a desk's sizes could neither be read nor hit. Whether it is long or squarer, a unit is an eighth of a millimetre.
    /// </summary>
    public override Vector2 LeastCanvas => new(1112, 514);

    /// <summary>Seven millimetres, as wide as the tip of a thumb.</summary>
    public override float LeastControlSize => TouchControls.ButtonSize;

    /// <summary>1.7 millimetres. Phones print nothing smaller that is to be read at arm's length.</summary>
    public override float LeastTextSize => 13.5f;

    /// <summary>Enlarges texts in the world as much as those on the screen.</summary>
    public override float WorldTextScale => UiCanvas.DesignSize.Y / LeastCanvas.Y;

    public override int AnnouncementsAtOnce => 1;

    /// <summary>The picture on the on-screen button that does it.</summary>
    public override Sprite PictureOf(ButtonContext control) => control switch
    {
        ButtonContext.Move or (>= ButtonContext.MoveUp and <= ButtonContext.Sprint) => Icons.PadStick,
        ButtonContext.Shoot => Icons.Ammo,
        ButtonContext.UseItem => Icons.Fist,
        ButtonContext.Aim => Icons.Crosshair,
        ButtonContext.Reload => Icons.Refresh,
        ButtonContext.OpenMenu => Icons.Menu,
        ButtonContext.OpenMap => Icons.Map,
        ButtonContext.OpenInventory => Icons.Backpack,
        ButtonContext.OpenQuest => Icons.Quest,
        ButtonContext.CloseCurrentWindow or ButtonContext.MenuBack => Icons.Close,
        ButtonContext.WeaponWheel or ButtonContext.ItemWheel or ButtonContext.OpenQuickSlots
            or ButtonContext.SwitchQuickSlots => Icons.Swap,
        ButtonContext.VoiceChat => Icons.Microphone,
        ButtonContext.SkipDialogue => Icons.Right,
        _ => Icons.Hand,
    };

    /// <summary>Shows no key, as a phone has none.</summary>
    public override Component? KeyCap(string key) => null;

    /// <summary>Shows no control, as the label is a button itself.</summary>
    public override Component? InteractHint(float textSize, ButtonContext control) => null;

    /// <summary>The button to strike with wears a hook while a rod is in hand.</summary>
    public override Label StrikeCall() => Ui.Small("Hud_Bite_Touch").OneLine().Colored(Theme.Text);

    public override void AddToInteractLabel(StackLayout label) => TouchControls.MakeInteractButton(label);

    public override void AddToChoice(StackLayout row) { }

    /// <summary>Away from the health, and from the thumb that can walk off.</summary>
    public override Dock SpareSide => Dock.Right;

    /// <summary>
    /// The left thumb can still walk off, and the right one has nothing to do. As wide as the map with its buttons, it leaves no half of one.
    /// </summary>
    public override void PlaceBesideFire(CampfireViewController window)
    {
        var rect = UiRect.Of(window.Docked(Dock.Right, 16).With(new CampfireWalkOff { window = window }).Object);
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.UnitX, Vector2.One);
        rect.SizeOffset = new Vector2(410, -32);
    }

    /// <summary>Between the vitals and the buttons beside the map.</summary>
    public override T DockAtTop<T>(T news, float margin) => news.MaxWidth(Notifications.AnnouncementWidth).Docked(Dock.Top, margin).Shifted(-62, 0);

    /// <summary>Above the movement stick, as the buttons are on the other side.</summary>
    public override UiRect DockFeed(UiRect feed, float width) => feed.Docked(Dock.BottomLeft, 0).Shifted(16 + width / 2, 164);

    public override void AddTyping(ChatDraft chat) => ThumbChat.Add(chat);

    public override void AddToField(TextField field) => field.Object.Add(new FieldKeyboard { textField = field });

    public override void AddMapInput(MapController map, UiRect window, UiRect sheet, Button zoomIn, Button zoomOut)
    {
        map.mapInputController = window.Object.Add(new MapTouchField { thisRectangle = sheet });
        zoomIn.OnClick(() => map.ZoomMap(0.1f));
        zoomOut.OnClick(() => map.ZoomMap(-0.1f));
    }
}
