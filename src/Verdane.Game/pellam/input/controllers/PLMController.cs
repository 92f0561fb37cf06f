/*
 * Base type of what PLMInputAction hands to CheckInput, each frame, for every hand on its
 * grabbable.
 */
namespace Verdane.Game.Pellam;

public abstract class PLMController : Component;
