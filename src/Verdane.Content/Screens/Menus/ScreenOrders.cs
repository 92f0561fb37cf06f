namespace Verdane.Content.Screens;

/// <summary>What lies in front of what.</summary>
internal static class ScreenOrders
{
    public const int Lobby = 10;
    public const int WorldWindow = 80;
    public const int Menu = 100;
    public const int LobbyWindow = 200;
    public const int Notice = 400;
    public const int Popup = 500;
    public const int Cutscene = 800;
    public const int Message = LoadingScreens.Order + 5;
}
