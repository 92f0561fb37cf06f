using Verdane.Game.Pellam;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A pad to punch, which sends a puck up a board. It takes a good blow to ring the bell at the top.</summary>
internal static class YardStriker
{
    private const float PadHeight = 1.25f;
    private const float Travel = 0.08f;
    private const float Bottom = 1.56f;
    private const float Top = 2.75f;

    /// <summary>How high the puck gets by a blow of one metre a second.</summary>
    private const float Leverage = 0.17f;

    private const float Friction = 2.5f;

    private const float SecondsToTop = 1.4f;

    /// <summary>For how long the puck stays as high as the blow has sent it, so that it can be read.</summary>
    private const float SecondsUp = 1.5f;

    private static readonly Model Tower = new("High striker", m =>
    {
        m.Block(0.9f, 0.1f, 0.56f, WoodDark).At(0, 0, -0.02f).Solid();
        m.Block(0.12f, 2.8f, 0.12f, Wood, 0.015f).Shade().At(0, 0, -0.12f).Solid();
        m.Beam(new(0.38f, 0.08f, -0.1f), new(0.05f, 1, -0.12f), 0.07f, 0.05f, Wood).MirrorX();
        m.Block(0.5f, 1.58f, 0.05f, Red, 0.012f).Mottle(0.05f).At(0, 1.46f, -0.035f).Solid();
        m.Block(0.64f, 0.26f, 0.06f, WoodDark, 0.012f).At(0, 3, -0.03f);
        m.Text("PUNCH", 0.15f, Cream).At(0, 3.13f, 0.005f);
        m.Block(0.32f, 0.32f, 0.09f, Iron, 0.015f).At(0, PadHeight - 0.16f, -0.015f).Solid();

        // The wire on which the puck runs, between its stop and the bell.
        m.Limb(new(0, Bottom - 0.05f, 0.05f), new(0, Top + 0.1f, 0.05f), 0.005f, 0.005f, Chrome, 4);
        m.Block(0.16f, 0.03f, 0.09f, Iron, 0.006f).At(0, Bottom - 0.09f, 0.035f).Solid();
        string[] marks = ["HARE", "DEER", "BOAR", "BEAR"];
        for (var mark = 0; mark < marks.Length; mark++)
        {
            var height = Bottom + 0.16f + mark * 0.28f;
            m.Text(marks[mark], 0.05f, Cream).At(-0.14f, height, -0.008f);
            m.Box(0.11f, 0.012f, 0.004f, Yellow).At(0.16f, height + 0.017f, -0.008f);
        }
    });

    private static readonly Model Pad = new("Striker pad", m =>
    {
        m.Cylinder(0.17f, 0.07f, Leather, 12, 0.025f).Turn(x: 90);
        m.Disc(0.07f, Yellow, 12).Turn(x: 90).At(0, 0, 0.072f);
        m.Cylinder(0.04f, 0.1f, Chrome, 8).Turn(x: 90).At(0, 0, -0.1f);
    });

    private static readonly Model Puck = new("Striker puck", m => m.Block(0.11f, 0.06f, 0.05f, Yellow, 0.012f).Glow(0.3f).At(0, -0.03f, 0));

    private static readonly Model Bell = new("Striker bell", m => m.Lathe([(0.1f, 0), (0.085f, 0.03f), (0.06f, 0.1f), (0.02f, 0.13f)], Brass, 12));

    public static void Add(SceneObject stand, Action ring)
    {
        stand.AddSolid(Tower);
        AddPad(stand, AddPuck(stand, ring));
    }

    /// <summary>Returns what sends it up, given how fast the blow was.</summary>
    private static Action<float> AddPuck(SceneObject stand, Action ring)
    {
        var bell = stand.Child("Bell").At(0, Top, 0.05f);
        bell.Add(Bell);
        var rim = bell.Add(new BoxCollider { Size = new(0.2f, 0.04f, 0.1f), Center = Vector3.Up * 0.02f });

        var puck = stand.Child("Puck").At(0, Bottom, 0.05f);
        puck.AddBox(Puck);

        // On this layer a headset does not leave it out for being small.
        puck.Child("Shown").OnLayer(LayerType.Item).Add(Puck);
        var body = puck.Add(new Body { Mass = 0.4f, Drag = Friction });
        puck.Add(new PLMRigidbodyLocker { Locks = ~LockOptions.PosY });
        var touched = puck.Add(new PLMCollisionMonitor());
        puck.Add(new PLMCollisionEvents { CollisionType = CollisionEventType.Velocity, VelocityThreshold = 0.5f }).ThresholdMet.Wire(() =>
        {
            var isBell = touched.Collider == rim;
            SFXPlayer.Current?.PlaySFX(isBell ? PropSounds.StrikerBell : ImpactSounds.Wood[0], puck.Transform.Position);
            if (isBell)
                ring();
        });

        // Friends see how high it got, and from there it falls for each of them alike.
        puck.Add(new NetObject());
        var mark = puck.Add(new SyncPositionRotationRPC());
        DelayedCall? next = null;
        mark.Moved += () =>
        {
            Float(Vector3.Zero);
            next = body.CallAfter(SecondsUp, () => body.HasGravity = true);
        };
        return speed =>
        {
            Float(Vector3.Up * (speed * Leverage * Friction));
            next = body.CallAfter(
                SecondsToTop, () => mark.RPC_SyncPositionRotation(puck.Transform.Position, puck.Transform.Rotation));
        };

        void Float(Vector3 velocity)
        {
            next?.Cancel();
            (body.HasGravity, body.Velocity) = (false, velocity);
        }
    }

    private static void AddPad(SceneObject stand, Action<float> send)
    {
        var pad = stand.Child("Pad").At(0, PadHeight, 0.13f);
        pad.Add(Pad);
        pad.AddBox(Pad);
        pad.Add(new Body { Mass = 1, HasGravity = false });
        pad.Add(new SixAxisJoint
        {
            Slides = JointFreedom.Locked, SlideZ = JointFreedom.Limited, SlideLimit = Travel, Turns = JointFreedom.Locked,
            ZDrive = new(250, 12, MaxForce: 200),
        });
        pad.Add(new PLMObjectCollisionDisabler { Transforms = [pad, stand] });

        // A fist touches it more than once in a blow.
        var speed = 0f;
        var blow = pad.Add(new PLMCollisionEvents { CollisionType = CollisionEventType.Velocity });
        blow.ThresholdMet.Wire(() => speed = MathF.Max(speed, blow.LastVelocity));
        var button = pad.Add(new PLMButton
        {
            Axis = Vector3.Forward, Threshold = Travel * 0.4f, UpThreshold = Travel * 0.2f, AudioButtonDown = ImpactSounds.BluntOnFlesh[0],
        });
        button.ButtonDown.Wire(() => send(speed));
        button.ButtonUp.Wire(() => speed = 0);
    }
}
