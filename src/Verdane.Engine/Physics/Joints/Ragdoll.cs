namespace Verdane.Engine.Physics;

/// <summary>Builds a ragdoll on bones. Its bodies start kinematic, so they follow the animation until they are set free.</summary>
public static class Ragdoll
{
    // A little friction in every joint, without which limbs swing on long after the fall.
    private const float DampingPerKilogram = 0.1f;

    /// <summary>Gives a bone a body and a capsule that reaches to <paramref name="tip"/>, a point in the bone's space.</summary>
    public static Body AddLimb(SceneObject bone, Vector3 tip, float radius, float mass)
    {
        bone.Add(new CapsuleCollider { Center = tip / 2, Axis = tip, Height = tip.Length() + radius, Radius = radius });
        return bone.Add(new Body { Mass = mass, IsKinematic = true, Drag = 0.1f, AngularDrag = 2, SleepSpeed = 0.15f });
    }

    /// <summary>
    /// Joins a limb to the one above it. It bends about <paramref name="bendAxis"/>, in its own space, between two angles in degrees,
    /// and strays up to <paramref name="play"/> degrees about the other axes. With no play it is a hinge, such as a knee.
    /// </summary>
    public static SixAxisJoint Join(Body limb, Body parent, Vector3 bendAxis, float minBend, float maxBend, float play = 0)
    {
        var friction = new SpringDrive(0, limb.Mass * DampingPerKilogram);
        return limb.Object.Add(new SixAxisJoint
        {
            ConnectedBody = parent,
            Axis = bendAxis,
            Slides = JointFreedom.Locked,
            Turns = play > 0 ? JointFreedom.Limited : JointFreedom.Locked,
            TurnX = JointFreedom.Limited,
            LowTwistLimit = -maxBend,
            HighTwistLimit = -minBend,
            SwingYLimit = play,
            SwingZLimit = play,
            TwistDrive = friction,
            SwingDrive = friction,
        });
    }
}
