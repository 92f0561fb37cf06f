/*
 * Has no members of its own; a hand looks it up on its GrabPoint's object.
 */
namespace Verdane.Game.Pellam;

public class PLMPosableGrabPoint : Component;
