/*
 * Inherits the defaults of PLMGrabberBase, under which TryGrab refuses whatever it is offered.
 */
namespace Verdane.Game.Pellam;

public class PLMForceGrabber : PLMGrabberBase;
