namespace Verdane.Game.TopDown;

/// <summary>Ends the rest at a fire when the thumb takes the stick, which moves nobody who sits.</summary>
public sealed class CampfireWalkOff : Component
{
    [Wired] internal CampfireViewController window;

    protected override void OnFrame()
    {
        if (window.IsVisible && MobileGUIManager.Current?.MoveInput.Length() > 0)
            window.Close();
    }
}
