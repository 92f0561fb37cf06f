/*
 * Raises the inherited events for TriggerTouch, kept apart from Trigger.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTriggerTouchEvents() : PLMButtonEvents(PLMButtons.TriggerTouch);
