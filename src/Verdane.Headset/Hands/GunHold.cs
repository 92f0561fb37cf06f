namespace Verdane.Headset;

/// <summary>Turns the wrist so that the gun in a hand points at what the player looks at.</summary>
internal sealed class GunHold(SimulatedHand hand)
{
    private const float LongBarrel = 0.3f;
    private const float PistolLength = 0.50f;
    private const float LongGunLength = 0.29f;
    private const float LeastRoom = 0.05f;
    private const float FurthestIn = 0.25f;
    private const float AboveSight = 0.003f;

    // Before a wall, a long gun is held upright and flat to it. It comes down again with some room to spare.
    private const float SpareRoom = 0.12f;
    private static readonly Pose Upright = new(new Vector3(0.19f, -0.27f, 0.15f), Quaternion.Look(new Vector3(-0.1f, 1, 0.1f), Vector3.Left));
    private static readonly Pose UprightInLeft = new(new Vector3(-0.19f, -0.27f, 0.15f), Quaternion.Look(new Vector3(0.1f, 1, 0.1f), Vector3.Right));

    /// <summary>The share of what the muzzle is off by that is left after a second; recoil must not pass for a new grip.</summary>
    private const float LeftAfterSecond = 0.002f;

    private readonly LastHeld known = new();
    private Pose muzzle = Pose.Identity;

    // Above the barrel.
    private float sightHeight;

    /// <summary>However it is bent in the hand for the moment.</summary>
    public bool IsLong => muzzle.Position.Length() > LongBarrel;

    /// <summary>Whether there is no room to point a long gun ahead.</summary>
    public bool IsUpright { get; private set; }

    /// <summary>Where the hand holds the gun for its sights to be on the line of sight.</summary>
    public Vector3 BeforeTheEye => new(-muzzle.Position.X, -muzzle.Position.Y - sightHeight - AboveSight, IsLong ? LongGunLength : PistolLength);

    /// <summary>The turn of the hand for the barrel to lie straight.</summary>
    public Quaternion ToBarrel
    {
        get
        {
            Learn();
            return muzzle.Rotation.Inverted;
        }
    }

    /// <summary>
    /// A hand at this place, turned for the barrel to meet the line of sight where that ends. Before a wall it is drawn in, and a long gun put up.
    /// </summary>
    public Pose Aim(Vector3 place)
    {
        Learn();
        var eyes = hand.Head.Eyes;
        var ahead = Vector3.Dot(place - eyes.Position, eyes.Forward) + muzzle.Position.Z + LeastRoom;
        var room = Vector3.Distance(eyes.Position, PlaySpace.FromWorld(hand.Sight.Point));
        IsUpright = IsLong && !hand.Sight.IsOnTarget && ahead - room > FurthestIn - (IsUpright ? SpareRoom : 0);
        if (IsUpright)
        {
            var upright = eyes * (hand.IsLeft ? UprightInLeft : Upright);
            return upright with { Rotation = upright.Rotation * muzzle.Rotation.Inverted };
        }

        place -= eyes.Forward * Scalar.Clamp(ahead - room, 0, FurthestIn);
        var target = PlaySpace.FromWorld(hand.IsAiming ? hand.Sight.AimPoint : hand.Sight.HipAimPoint);
        var turn = hand.Head.Eyes.Rotation;

        // The barrel lies beside the hand. Its far end does not count, as it may reach past somebody who stands close.
        var barrel = muzzle.Rotation * Vector3.Forward;
        var beside = muzzle.Position - barrel * Vector3.Dot(muzzle.Position, barrel);

        // Turning the hand also moves the barrel, so the first answer is only nearly right.
        for (var pass = 0; pass < 2; pass++)
            turn = Quaternion.Look(target - (place + turn * beside), hand.Head.Eyes.Rotation * Vector3.UnitY) * muzzle.Rotation.Inverted;
        return new Pose(place, turn);
    }

    private void Learn()
    {
        if (hand.Held is not { } gun || Gear.MuzzleOf(gun) is not { } origin || hand.Grabber is not { } grabber)
            return;

        // A gun that has just been taken is still on its way into its grip.
        var isNew = known.Changes(gun);
        muzzle = isNew || grabber.PullingGrabbable
            ? hand.PlaceOnHeld.Inverted * (gun.Transform.Pose.Inverted * origin.Pose)
            : Pose.Mix(muzzle, grabber.Transform.Pose.Inverted * origin.Pose, 1 - MathF.Pow(LeftAfterSecond, Time.SteadyDelta));
        if (!isNew)
            return;

        if (gun.Object.Get<PLMFirearm>()?.Sight is { } window)
        {
            sightHeight = (origin.Pose.Inverted * window.Position).Y - AboveSight;
            return;
        }

        sightHeight = 0;
        foreach (var visual in gun.Object.GetAllInChildren<MeshVisual>())
        {
            if (visual.Mesh is not { } mesh)
                continue;
            var toMuzzle = visual.Transform.Matrix * Inverse(origin.Matrix);
            sightHeight = MathF.Max(sightHeight, mesh.Bounds.Transformed(toMuzzle).Max.Y);
        }
    }

    private static Matrix4x4 Inverse(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
