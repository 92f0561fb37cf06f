/*
 * Marks an object through its component type, without added behaviour.
 */
namespace Verdane.Game.Pellam;

public class PLMStabber : Component;
