/*
 * Gives the player controller's Inputs property its type, adding no members.
 */
namespace Verdane.Game.Pellam;

public class PLMPlayerInputs : Component;
