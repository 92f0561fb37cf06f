/*
 * Raises the inherited events when a holding hand's Menu state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMMenuButtonEvents() : PLMButtonEvents(PLMButtons.Menu);
