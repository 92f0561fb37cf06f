/*
 * Lets ReleaseGrabbable give its listeners a PLMHandGrabber without a cast.
 */
namespace Verdane.Game.Pellam;

public sealed class VRHandGrabberEvent : WiredEvent<PLMHandGrabber, PLMGrabbable>;
