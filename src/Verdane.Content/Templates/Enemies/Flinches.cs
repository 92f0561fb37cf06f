/*
 * Bends the spine and neck of an enemy for a moment when it is hurt, by inverse kinematics laid
 * over its animation. Add builds one chain for the trunk and one for the skull, and a controller
 * that receives each damage event. The rig stack starts disabled and the rigs at zero weight, so
 * the pose is untouched until then.
 */
namespace Verdane.Content.Templates;

/// <summary>Makes an upright enemy's back and neck give way to the local player's hits.</summary>
internal static class Flinches
{
    private const float Seconds = 0.35f;

    /// <summary>
    /// Peaks after 0.05 seconds and is back to zero at Seconds, which is also the impact time, so
    /// the bones end at rest.
    /// </summary>
    private static readonly Curve Jerk = Curve.Eased((0, 0), (0.05f, 1), (Seconds, 0));

    public static void Add(EnemyAssembly enemy)
    {
        var holder = enemy.Body.Model.Child("Flinch");
        var impacts = holder.Add(new HitImpactBonesController
        {
            health = enemy.Stats,
            rigBuilderController = holder.Add(new RigBuilderController { rigBuilder = holder.Add(new RigStack { Enabled = false }) }),
            animationCurve = Jerk,
            impactTime = Seconds,
            ikImpactForBones = [Chain(enemy.Trunk, BodyBone.Chest, BodyBone.Spine), Chain(enemy.Skull, BodyBone.Head, BodyBone.Chest)],
        });
        enemy.Stats.OnReceiveDamage += impacts.CreateImpact;

        // Tags the struck collider with the same bone as the chain, which links the two. Both
        // chains end at the head and differ in where the bend begins.
        IkImpactForBone Chain(Collider struck, BodyBone bone, BodyBone bendsFrom)
        {
            struck.Object.Add(new HitImpactBone { humanBodyBone = bone });
            var link = holder.Child($"{bone}");
            return new IkImpactForBone
            {
                humanBodyBone = bone,
                rig = link.Add(new Rig { Weight = 0 }),
                chainIKConstraint = link.Add(new ChainRule
                {
                    Root = enemy.Body.Figure.Bones[bendsFrom],
                    Tip = enemy.Body.Head,
                    Target = link.Child("Recoil").Transform,
                    RotationWeight = 0.4f,
                }),
                maxBoneTwist = 90,
                rootPositionInfluence = 0.3f,
            };
        }
    }
}
