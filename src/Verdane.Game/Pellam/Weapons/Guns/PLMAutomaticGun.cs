/*
 * Behaves just as PLMGunBase does, down to its Single default.
 */
namespace Verdane.Game.Pellam;

public class PLMAutomaticGun : PLMGunBase;
