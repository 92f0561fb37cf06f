/*
 * Has no members of its own; PLMHandGrabber holds an optional one in HandAnimator.
 */
namespace Verdane.Game.Pellam;

public class PLMHandAnimator : Component;
