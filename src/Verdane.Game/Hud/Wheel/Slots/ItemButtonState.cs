namespace Verdane.Game.Hud;

/// <summary>How a slot of the selection wheel is shown.</summary>
public enum ItemButtonState
{
    inactive = 0,
    active = 1,
    outofammo = 2,
    outofitem = 3,
}
