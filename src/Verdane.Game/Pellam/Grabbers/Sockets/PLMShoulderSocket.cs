/*
 * Refuses to hover what a hand throws forwards at 0.5 or faster.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMShoulderSocket : PLMSocket
{
    public override bool CanHover(PLMGrabbable grabbable) => base.CanHover(grabbable) && SocketRules.IsThrownBack(Transform, grabbable);
}
