/*
 * Tells DecalsPlacerController which cause a mark has when it picks a rule.
 */
namespace Verdane.Game.Combat;

/// <summary>What leaves a mark.</summary>
public enum DecalSourceType
{
    BulletHit = 0,
    MeleeHit = 1,
    TomatoSplash = 2,
    CarrotSplash = 3,
    DamageOverTimeBuff = 4,
    PetrolSplash = 5,
}
