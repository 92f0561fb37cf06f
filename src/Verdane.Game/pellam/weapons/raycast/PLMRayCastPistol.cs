/*
 * Separates pistols by type while inheriting all behaviour from PLMRayCastGun.
 */
namespace Verdane.Game.Pellam;

public class PLMRayCastPistol : PLMRayCastGun;
