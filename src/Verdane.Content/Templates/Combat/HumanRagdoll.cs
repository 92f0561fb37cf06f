/*
 * Gives chosen bones of a skeleton a body and a collider on the HitBox layer, and joins them from
 * the hips outwards. The local functions share the list, the hips and the chest, so the trunk must
 * be made before the head, arms and legs. The list keeps the order of creation and ends with
 * eleven limbs.
 */
using static Verdane.Engine.Animation.BodyBone;

namespace Verdane.Content.Templates;

/// <summary>Gives a human skeleton the limbs of a ragdoll.</summary>
public static class HumanRagdoll
{
    /// <summary>The hips come first, and the chest second.</summary>
    public static List<ColliderWithRigidbody> Add(BoneTree bones)
    {
        var limbs = new List<ColliderWithRigidbody>();
        var hips = Limb(Hips, Chest, 0.13f, 14);
        var chest = Limb(Chest, Neck, 0.14f, 16);
        Ragdoll.Join(chest, hips, Vector3.Right, -20, 45, play: 15);
        // No bone follows the head, so its tip is a fixed point in the head's own space.
        Ragdoll.Join(LimbTo(Head, new(0, 0.2f, 0), 0.1f, 5), chest, Vector3.Right, -35, 40, play: 25);
        Arm(LeftUpperArm, LeftForearm, LeftHand);
        Arm(RightUpperArm, RightForearm, RightHand);
        Leg(LeftThigh, LeftShin, LeftFoot);
        Leg(RightThigh, RightShin, RightFoot);
        return limbs;

        void Arm(BodyBone upperArm, BodyBone forearm, BodyBone hand)
        {
            var upper = Limb(upperArm, forearm, 0.05f, 3);
            Ragdoll.Join(upper, chest, Vector3.Right, -140, 50, play: 70);
            // The elbow runs from -130 to 0 and the knee from 0 to 125, so both stop when straight
            // and fold opposite ways.
            Ragdoll.Join(Limb(forearm, hand, 0.045f, 2), upper, Vector3.Right, -130, 0, play: 10);
        }

        void Leg(BodyBone thigh, BodyBone shin, BodyBone foot)
        {
            var upper = Limb(thigh, shin, 0.075f, 8);
            Ragdoll.Join(upper, hips, Vector3.Right, -90, 20, play: 25);
            Ragdoll.Join(Limb(shin, foot, 0.06f, 4), upper, Vector3.Right, 0, 125);
        }

        // The length comes from where the next bone is now, so it fits skeletons of other
        // proportions.
        Body Limb(BodyBone bone, BodyBone next, float radius, float mass) =>
            LimbTo(bone, bones[bone].ToLocalPoint(bones[next].Position), radius, mass);

        Body LimbTo(BodyBone bone, Vector3 tip, float radius, float mass)
        {
            var body = Ragdoll.AddLimb(bones[bone].Object.OnLayer(LayerType.HitBox), tip, radius, mass);
            limbs.Add(new ColliderWithRigidbody(body, body.Require<Collider>()));
            return body;
        }
    }
}
