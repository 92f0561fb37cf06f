/*
 * Raises the inherited events when a holding hand's TrackPadUp state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTrackPadUpEvents() : PLMButtonEvents(PLMButtons.TrackPadUp);
