namespace Verdane.Content.Clips;

/// <summary>A four-legged pose. Lengths are shares of the hip height, so one pose suits a rat and a bear; angles are degrees.</summary>
internal sealed class BeastPose
{
    public Vector3 Offset { get; set; }

    /// <summary>Turns the whole body about the hips.</summary>
    public Vector3 Tilt { get; set; }

    public Vector3 Chest { get; set; }

    public Vector3 Neck { get; set; }

    public Vector3 Head { get; set; }

    public Vector3 Tail { get; set; }

    public float Jaw { get; set; }

    /// <summary>How far the forepaws go with the body instead of staying on the ground, from 0 to 1.</summary>
    public float ForeLifted { get; set; }

    public float HindLifted { get; set; }

    /// <summary>How far each paw is from where it rests.</summary>
    public Vector3[] Paws { get; } = new Vector3[BeastRig.LegCount];

    public void Write(BeastRig beast, ClipFrame frame)
    {
        var pose = new RigPose(beast.Rig, frame);
        pose.PlaceRoot(Offset * beast.HipY, Tilt);
        pose.Bend(BeastRig.Chest, Chest);
        pose.Bend(BeastRig.Neck, Neck);
        pose.Bend(BeastRig.Head, Head);
        pose.Bend(BeastRig.Jaw, new Vector3(Jaw * 34, 0, 0));
        pose.Bend(BeastRig.Tail, Tail);
        for (var leg = 0; leg < BeastRig.LegCount; leg++)
        {
            var isFore = BeastRig.IsFore(leg);
            var (carrier, lifted) = isFore ? (BeastRig.Chest, ForeLifted) : (BeastRig.Hips, HindLifted);
            var paw = beast.LegPoints(leg).Paw + Paws[leg] * beast.HipY;
            var carried = pose[carrier] * (paw - beast.Rig.Bones[carrier].Position);
            pose.Reach(BeastRig.Leg(leg), Vector3.Lerp(paw, carried, lifted), pose[carrier].Rotation * Vector3.UnitX, isFore ? 1 : -1);

            var curl = Quaternion.FromEuler(MathF.Min(Paws[leg].Y * 220, 60), 0, 0);
            pose.Orient(BeastRig.Leg(leg) + 2, Quaternion.Mix(Quaternion.Identity, pose[carrier].Rotation, lifted) * curl);
        }
    }
}
