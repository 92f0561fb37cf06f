/*
 * Raises the inherited events when a holding hand's TrackPadLeft state changes.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTrackPadLeftEvents() : PLMButtonEvents(PLMButtons.TrackPadLeft);
