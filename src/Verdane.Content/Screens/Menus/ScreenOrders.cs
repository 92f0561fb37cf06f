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

    /// <summary>A film may begin while the loading screen still fills its bar.</summary>
    public const int Cutscene = LoadingScreens.Order + 1;

    public const int Message = LoadingScreens.Order + 5;
}
