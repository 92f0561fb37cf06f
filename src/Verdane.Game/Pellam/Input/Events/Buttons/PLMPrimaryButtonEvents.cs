/*
 * Raises the inherited events for Primary, kept apart from PrimaryTouch.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMPrimaryButtonEvents() : PLMButtonEvents(PLMButtons.Primary);
