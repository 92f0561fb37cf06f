/*
 * Raises the inherited events when a holding hand's JoystickButton state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMJoystickButtonEvents() : PLMButtonEvents(PLMButtons.JoystickButton);
