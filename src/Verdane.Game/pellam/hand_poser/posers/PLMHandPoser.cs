/*
 * Has no members of its own; a hand can refer to separate ones for grabbing, hovering and
 * fallback.
 */
namespace Verdane.Game.Pellam;

public sealed class PLMHandPoser : Component;
