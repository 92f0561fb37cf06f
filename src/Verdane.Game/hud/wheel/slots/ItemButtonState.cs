/*
 * States an item button can be in; the default is inactive.
 */
namespace Verdane.Game.Hud;

public enum ItemButtonState
{
    inactive = 0,
    active = 1,
    outofammo = 2,
    outofitem = 3,
}
