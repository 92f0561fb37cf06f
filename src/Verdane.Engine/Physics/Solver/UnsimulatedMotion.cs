using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>Moves the solver's kinematic and static bodies.</summary>
internal static class UnsimulatedMotion
{
    private const float FastestCarry = 20;

    extension(RigidBody rigid)
    {
        /// <summary>Sends the body to a pose over one step, so that it pushes and drags what it touches.</summary>
        public void Steer(Pose pose, float step)
        {
            rigid.Velocity = (pose.Position - (Vector3)rigid.Position) / step;
            rigid.AngularVelocity = Arcs.Between(rigid.Orientation, pose.Rotation) / step;
        }

        /// <summary>
        /// Steers a body that went only as far as something carried does. Whatever went further was put there, and must not fling
        /// what it finds. True if it was steered.
        /// </summary>
        public bool Carry(Pose pose, float step)
        {
            var way = Vector3.Distance(pose.Position, rigid.Position);
            var isCarried = rigid.MotionType == MotionType.Kinematic && way < FastestCarry * step;
            if (isCarried)
                rigid.Steer(pose, step);
            else
                rigid.Put(pose);
            return isCarried;
        }

        public void Put(Pose pose)
        {
            rigid.Halt();
            (rigid.Position, rigid.Orientation) = (pose.Position, pose.Rotation);
        }

        public void Halt()
        {
            if (rigid.MotionType != MotionType.Static)
                rigid.Velocity = rigid.AngularVelocity = JVector.Zero;
        }
    }
}
