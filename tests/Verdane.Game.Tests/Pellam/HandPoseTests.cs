/*
 * Checks hand poses in three forms: as bytes, as a mirror image, and as fingers on a hand model.
 * The tests for mirroring and for holding things take a hand from MakeHand, whose animator is off,
 * and pose it directly. The test for smooth closing leaves the animator on and uses directly set
 * poses as the yardstick for where it should arrive.
 */
using System.Buffers.Binary;
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public class HandPoseTests : EngineTest
{
    [Fact]
    public void ARecordHoldsTheFingersThatThereAre()
    {
        // A copy, since HandPoses.Closed is shared and the test should not alter it.
        var pose = HandPoses.Closed.RightHand!.DeepCopy();
        var bytes = pose.Serialize();
        // The finger count follows 28 bytes and takes 4, and a finger takes 88, so five fingers
        // make 28 + 4 + 5 * 88 = 472.
        Assert.Equal(472, bytes.Length);
        Assert.Equal(bytes, PLMHandPoseData.FromByteArray(bytes, PLMHandSide.Right).Serialize());
        Assert.Equal(5, BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(28)));

        var thumbless = pose.DeepCopy();
        thumbless.Thumb = null;
        var read = PLMHandPoseData.FromByteArray(thumbless.Serialize(), PLMHandSide.Right);
        // Fingers are stored by order and not by name. Without a thumb the index finger comes
        // first and is read as Thumb, and the last place, Pinky, stays null.
        Assert.Equal(pose.Index!.Bones[2].Rotation, read.Thumb!.Bones[2].Rotation);
        Assert.Null(read.Pinky);

        // A sixth finger is read and dropped; a record that breaks off is refused.
        byte[] six = [.. bytes.AsSpan(0, 28), 6, 0, 0, 0, .. bytes.AsSpan(32), .. bytes.AsSpan(32, 88)];
        // The extra block repeats the first finger. The bytes come out the same although they are
        // read for a left hand, so the side is not part of the record.
        Assert.Equal(bytes, PLMHandPoseData.FromByteArray(six, PLMHandSide.Left).Serialize());
        // Finger two takes bytes 120 to 208, so a cut at 200 falls inside it.
        Assert.Throws<InvalidDataException>(() => PLMHandPoseData.FromByteArray(bytes[..200], PLMHandSide.Left));
    }

    [Fact]
    public void AMirroredPoseMakesTheOtherHandTheMirrorImage()
    {
        var (right, left) = (MakeHand(isLeft: false), MakeHand(isLeft: true));
        right.Pose(HandPoses.Pointing);
        right.Transform.SetLocal(new Vector3(0.2f, 0.1f, 0.3f), Quaternion.FromEuler(20, 40, 60));
        // With poseRoot the hand itself moves to its mirrored place too, so fingertips can be
        // compared in world space with x negated.
        left.Pose(right.Mirror(MirrorAxis.X), poseRoot: true);
        for (var finger = 0; finger < 5; finger++)
            AssertNear(right.Fingers[finger].Tip!.Position * new Vector3(-1, 1, 1), left.Fingers[finger].Tip!.Position, 1e-4f);
        Assert.Throws<ArgumentOutOfRangeException>("handMirrorAxis", () => right.Mirror((MirrorAxis)7));
    }

    [Fact]
    public void FingersCloseWithThePlayersAndGoSmoothlyToANewPose()
    {
        var curls = new float[5];
        var (hand, animator, _, _, _, _) = HandTemplates.AddTo(new SceneObject("Hand"), isLeft: false);
        // The animator goes on reading this array, so writing to curls[1] later bends the index
        // finger.
        animator.FingerCurlSource = curls;
        var tip = hand.Index!.Tip!;
        Run(0.5f);
        var relaxed = hand.Transform.ToLocalPoint(tip.Position);

        curls[1] = 1;
        Run(0.05f);
        var halfway = hand.Transform.ToLocalPoint(tip.Position);
        Run(1);
        var closed = hand.Transform.ToLocalPoint(tip.Position);
        hand.Pose(HandPoses.Closed);
        AssertNear(hand.Transform.ToLocalPoint(tip.Position), closed);
        // After 0.05 s the tip must have left the relaxed place by 5 mm and still be short of the
        // closed one, which rules out a jump.
        Assert.InRange(Vector3.Distance(relaxed, halfway), 0.005f, Vector3.Distance(relaxed, closed) - 0.005f);

        animator.SetCurrentPoser(hand.Object.Child("Point").Add(new PLMHandPoser
        {
            PrimaryPose = new PLMHandPoseBlend { Pose = HandPoses.Pointing },
        }), poseHand: false);
        Run(1);
        // Sets the fingers to the goal by hand. If the animator had not arrived there by itself,
        // its next step would pull the tip away again.
        hand.PoseFingers(HandPoses.Pointing);
        var pointing = tip.Position;
        Step();
        AssertNear(pointing, tip.Position);
    }

    /// <summary>From each side of the catalogue: something thin, round, flat and boxy.</summary>
    [Fact]
    public void FingersLieOnWhatTheyHoldAndNotInIt()
    {
        (Model Model, int Touching)[] things =
            [(WeaponModels.Hatchet, 4), (FoodModels.Soda, 4), (FoodModels.Apple, 4), (QuestItemModels.Letter, 3)];
        // Touching is the least number of fingers that must lie on the thing; a flat letter needs
        // 3, the others 4.
        foreach (var (model, touching) in things)
        {
            var scale = TrueSizes.ScaleOf(model);
            foreach (var isLeft in new[] { false, true })
            {
                var thing = new SceneObject(model.Name);
                var mesh = new CollisionMesh(model.Mesh.Positions, model.Mesh.Indices);
                thing.Child("Model").Scaled(scale).Add(new MeshCollider { Mesh = mesh });
                thing.AddGrabPoints(model, scale);
                var point = thing.GetInChildren<PLMPosableGrabPoint>()!;
                var hand = MakeHand(isLeft);
                hand.Transform.Pose = new Pose(point.GetPoseWorldPosition(hand.Side), point.GetPoseWorldRotation(hand.Side));
                hand.PoseFingers(point.HandPoser!.PrimaryPose!.Pose!);
                // Takes the joints of each finger without its first bone and adds the tip.
                var bones = hand.Fingers.ConvertAll(finger =>
                    finger.Bones.Skip(1).Select(bone => bone.Transform.Position).Append(finger.Tip!.Position));
                // No joint may be within 4 mm of a collider, while a finger counts as touching
                // when one of its joints is within 13 mm.
                Assert.All(bones.SelectMany(finger => finger), joint => Assert.False(Probe.AnyInSphere(joint, 0.004f)));
                Assert.InRange(bones.Count(finger => finger.Any(joint => Probe.AnyInSphere(joint, 0.013f))), touching, 5);
                // Removed at once, or the probes for the next hand would also find this thing.
                thing.DestroyNow();
            }
        }
    }

    private static PLMPosableHand MakeHand(bool isLeft)
    {
        var hand = HandTemplates.AddTo(new SceneObject("Hand"), isLeft);
        // A running animator would move the fingers away from the pose a test gives them.
        hand.Animator.Disable();
        return hand.Hand;
    }
}
