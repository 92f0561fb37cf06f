/*
 * Raises the inherited events for Trigger, whose squeeze is in Value.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTriggerButtonEvents() : PLMButtonEvents(PLMButtons.Trigger);
