/*
 * Raises the inherited events for JoystickTouch, kept apart from JoystickButton.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMJoystickTouchEvents() : PLMButtonEvents(PLMButtons.JoystickTouch);
