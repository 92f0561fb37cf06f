/*
 * Raises the inherited events when a holding hand's TrackPadDown state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTrackPadDownEvents() : PLMButtonEvents(PLMButtons.TrackPadDown);
