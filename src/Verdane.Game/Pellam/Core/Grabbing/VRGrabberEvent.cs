/*
 * Pairs a grabber with its grabbable, for hovering, grabbing and letting go.
 */
namespace Verdane.Game.Pellam;

public sealed class VRGrabberEvent : WiredEvent<PLMGrabberBase, PLMGrabbable>;
