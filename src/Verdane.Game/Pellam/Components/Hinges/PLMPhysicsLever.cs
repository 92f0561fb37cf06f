/*
 * Takes all its behaviour from the dial, under a component type of its own.
 */
namespace Verdane.Game.Pellam;

public class PLMPhysicsLever : PLMPhysicsDial;
