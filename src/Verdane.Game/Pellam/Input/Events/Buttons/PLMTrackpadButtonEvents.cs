/*
 * Raises the inherited events for TrackPadButton, kept apart from TrackPadTouch.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMTrackpadButtonEvents() : PLMButtonEvents(PLMButtons.TrackPadButton);
