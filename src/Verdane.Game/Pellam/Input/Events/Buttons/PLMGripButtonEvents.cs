/*
 * Raises the inherited press and release events for a holding hand's grip.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMGripButtonEvents() : PLMButtonEvents(PLMButtons.Grip);
