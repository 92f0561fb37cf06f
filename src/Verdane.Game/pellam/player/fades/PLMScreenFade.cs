/*
 * Gives the player controller's two fade properties a common abstract type.
 */
namespace Verdane.Game.Pellam;

public abstract class PLMScreenFade : Component;
