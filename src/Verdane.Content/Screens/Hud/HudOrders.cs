namespace Verdane.Content.Screens;

/// <summary>Which of the HUD's canvases is in front of which.</summary>
internal static class HudOrders
{
    public const int Effects = 0;
    public const int Pins = 1;
    public const int OverWorld = 2;
    public const int HeldItem = 2;
    public const int Corners = 3;
    public const int NpcMenu = 13;
    public const int Dialogue = 14;

    /// <summary>Behind the wheel, the menus and the merchants' windows, whose buttons and prices it would cover.</summary>
    public const int Notifications = 18;

    public const int Wheel = 20;
    public const int Death = 40;
    public const int Journey = 60;
    public const int Blackout = 70;
    public const int Panels = ScreenOrders.WorldWindow + 5;

    /// <summary>In front of the menu, as a room of friends goes on while one of them looks through the backpack.</summary>
    public const int Attackers = ScreenOrders.Menu + 5;

    public const int Fade = LoadingScreens.Order - 2;
}
