/*
 * Raises the inherited events for SecondaryTouch, kept apart from Secondary.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMSecondaryTouchButtonEvents() : PLMButtonEvents(PLMButtons.SecondaryTouch);
