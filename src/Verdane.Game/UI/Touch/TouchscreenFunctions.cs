namespace Verdane.Game.UI;

/// <summary>Questions about the touch screen.</summary>
public static class TouchscreenFunctions
{
    public static int GetActiveTouchCount() => Inputs.Touch.DownCount;
}
