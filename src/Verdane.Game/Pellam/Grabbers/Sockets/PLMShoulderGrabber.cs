/*
 * Hovers a thing only while its throw along Forward stays under 0.5.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMShoulderGrabber : PLMSocketContainerGrabber
{
    public override bool CanHover(PLMGrabbable grabbable) => base.CanHover(grabbable) && SocketRules.IsThrownBack(Transform, grabbable);
}
