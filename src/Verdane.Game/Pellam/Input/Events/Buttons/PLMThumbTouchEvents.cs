/*
 * Raises the inherited events when a holding hand's ThumbTouch state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMThumbTouchEvents() : PLMButtonEvents(PLMButtons.ThumbTouch);
