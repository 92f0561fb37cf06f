/*
 * Raises the inherited events for PrimaryTouch, kept apart from Primary.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMPrimaryTouchButtonEvents() : PLMButtonEvents(PLMButtons.PrimaryTouch);
