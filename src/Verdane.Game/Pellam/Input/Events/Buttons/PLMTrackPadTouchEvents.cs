/*
 * Raises the inherited events for TrackPadTouch, kept apart from TrackPadButton.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTrackPadTouchEvents() : PLMButtonEvents(PLMButtons.TrackPadTouch);
