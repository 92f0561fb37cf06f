namespace Verdane.Game.UI;

/// <summary>The camera that screens are placed against.</summary>
internal static class GameplayCamera
{
    public static Camera? Current => CameraController.Current?.MainCamera ?? Camera.Main;
}
