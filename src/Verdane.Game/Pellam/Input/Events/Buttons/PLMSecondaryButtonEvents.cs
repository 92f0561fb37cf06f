/*
 * Raises the inherited events for Secondary, kept apart from SecondaryTouch.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMSecondaryButtonEvents() : PLMButtonEvents(PLMButtons.Secondary);
