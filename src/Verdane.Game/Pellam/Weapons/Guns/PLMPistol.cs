/*
 * Takes its whole behaviour from PLMGunBase and changes no default.
 */
namespace Verdane.Game.Pellam;

public class PLMPistol : PLMGunBase;
