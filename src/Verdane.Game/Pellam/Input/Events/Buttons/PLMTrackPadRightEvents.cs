/*
 * Raises the inherited events when a holding hand's TrackPadRight state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTrackPadRightEvents() : PLMButtonEvents(PLMButtons.TrackPadRight);
