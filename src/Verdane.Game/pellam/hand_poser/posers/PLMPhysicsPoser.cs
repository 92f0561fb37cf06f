/*
 * Supplies the palm transform that PLMHandGrabber passes on as its own Palm, null without a poser.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMPhysicsPoser : Component
{
    public Transform? Palm { get; set; }
}
