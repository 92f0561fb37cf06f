namespace Verdane.Game.World;

/// <summary>A text that takes the player to the location it names.</summary>
public sealed class FastTravelDropdownButton : Component, ITapTarget
{
    [Wired] internal Label textGUI;

    public void OnTap(UiPointer pointer) => FastTravelManager.Instance.TeleportTo(textGUI.Text);
}
