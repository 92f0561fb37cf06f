using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Screens over a view from above.</summary>
internal class TopDownScreenFittings : ScreenFittings
{
    public override void PlaceHud(UiCanvas canvas)
    {
        if (canvas.Order < HudOrders.Wheel)
            canvas.Object.Add(new HudCurtain { canvas = canvas, staysOverWindows = canvas.Order >= HudOrders.NpcMenu });
    }

    /// <summary>A little higher, as the hints of what the keys do take up to five lines below it.</summary>
    public override UiRect DockFeed(UiRect feed, float width) => base.DockFeed(feed, width).Shifted(0, 14);

    public override void PlaceBesideFire(CampfireViewController window)
    {
        base.PlaceBesideFire(window);
        window.With(new CampfireWalkOff { window = window });
    }

    public override void AddToChoice(StackLayout row) => row.With(new ChoiceKeys());

    /// <summary>Whoever takes a thing in hand wants to use it, and the menu would be in the way.</summary>
    public override Button NewUseButton(ItemInteractionView view)
    {
        var button = base.NewUseButton(view);
        button.Clicked.Wire(() => MainMenuManager.Instance.CloseWindow());
        return button;
    }
}
