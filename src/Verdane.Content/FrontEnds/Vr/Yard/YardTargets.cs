using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Things to shoot, break and stab.</summary>
internal static class YardTargets
{
    private static readonly SpringDrive Standing = new(60, 6, MaxForce: 9);
    private static readonly SpringDrive Rising = new(400, 60, MaxForce: 400);

    private static readonly PLMStabbableSettings Straw = new()
    {
        AssetName = "YardStraw", OuterShellDamper = 60, Damper = 120, UnlockForce = 60, FullStabDepth = 0.12f,
    };

    private static readonly Template Splinters = new("YardSplinters", root =>
    {
        for (var board = 0; board < 10; board++)
        {
            var splinter = root.Child("Splinter").At(board % 3 * 0.17f - 0.17f, 0.08f + board / 3 * 0.14f, board % 2 * 0.12f).Turned(board * 73);
            splinter.OnLayer(LayerType.Item);
            splinter.Add(YardModels.Splinter);
            splinter.AddBox(YardModels.Splinter);
            splinter.Add(new Body { Mass = 0.4f });
        }
    });

    private static readonly Vector3 Grip = new(0, -0.02f, 0);

    private static readonly Template Boards = new("YardCrateBoards", root =>
    {
        root.Child("Shown").Scaled(0.6f).Add(Goods.Crate);
        root.Add(new PLMDestructible { DestroyedVersion = Splinters, ExplosionPower = 2.5f });
        root.Add(new PLMDestroyListener()).Destroyed.Wire(crate =>
            SFXPlayer.Current?.PlaySFX(ImpactSounds.Wood[0], crate.Transform.Position, 0.7f));
    });

    public static SharedCrate Crate(SceneObject crate)
    {
        crate.OnLayer(LayerType.Default);
        crate.Add(new BoxCollider { Size = new(0.54f, 0.54f, 0.54f), Center = Vector3.Up * 0.27f });
        crate.Add(new Body { Mass = 12 });
        crate.Add(new ItemResetter());
        crate.Add(new PLMPhysicsGrabbable { HoldType = PLMHoldType.TwoHanded, ForceGrabbable = false }).ShareWithFriends();
        crate.Add(new PLMTeleportOptions { BeforeTeleportOption = BeforeTeleportOptions.DropsGrabbable });
        crate.Add(new PLMCollisionEvents { CollisionType = CollisionEventType.Velocity, VelocityThreshold = 1.5f }).ThresholdMet.Wire(() =>
            SFXPlayer.Current?.PlaySFX(ImpactSounds.Wood[1], crate.Transform.Position, 0.4f));
        crate.Add(new PLMDamageHandler());
        return crate.Add(new SharedCrate { boards = Boards });
    }

    /// <summary>A figure that a hit knocks over, and that stays down until it is raised.</summary>
    public static HingeJoint PopUp(SceneObject stand)
    {
        stand.AddSolid(Targets.PopUp.Body);
        var figure = stand.Child("Figure", Targets.PopUp.Body.Mark(PropMarks.Hinge));
        figure.Add(Targets.PopUp.Part);
        figure.AddBox(Targets.PopUp.Part);
        figure.Add(new Body { Mass = 4 });
        figure.Add(new PLMDamageHandler { Damageable = false });
        figure.Add(new PLMRotationTracker { Axis = PLMAxis.X });
        var joint = figure.Add(new HingeJoint { Axis = Vector3.Right, Limits = (new(-85, Bounciness: 0.3f), 2), Drive = Standing });
        Share(figure).Sent.Wire(_ => Raise(joint));
        return joint;
    }

    private static SharedTarget Share(SceneObject target)
    {
        target.Add(new NetObject());
        target.Add(new NetTransform());
        return target.Add(new SharedTarget());
    }

    private static void Raise(HingeJoint figure)
    {
        figure.Drive = Rising;
        figure.CallAfter(1.2f, () => figure.Drive = Standing);
    }

    /// <summary>A bullseye that runs to one of four places along its rail.</summary>
    public static Action<int> Runner(SceneObject rail)
    {
        rail.Add(YardModels.Rail);
        var carriage = rail.Child("Carriage");
        carriage.Add(YardModels.Carriage);
        carriage.Add(new BoxCollider { Size = new(0.84f, 0.84f, 0.07f), Center = new(0, 1.45f, -0.035f) });
        carriage.Add(new Body { Mass = 20, HasGravity = false });
        carriage.Add(new PLMDamageHandler { Damageable = false });
        var track = carriage.Add(new SixAxisJoint
        {
            Slides = JointFreedom.Locked, SlideZ = JointFreedom.Free, Turns = JointFreedom.Locked, ZDrive = new(300, 260, MaxForce: 120),
        });

        // To its joint the world moves, and not the carriage.
        var shared = Share(carriage);
        shared.Sent.Wire(place => track.TargetPosition = Vector3.Back * (2.4f * place));
        return shared.Send;
    }

    public static void StabPost(SceneObject stand)
    {
        stand.Add(YardModels.StabPost);
        stand.Add(new CapsuleCollider { Radius = 0.25f, Height = 1.05f, Center = Vector3.Up * 1.24f });
        stand.Add(new PLMStabbable { Settings = Straw });
    }

    public static PLMStabber Blade(SceneObject owner, WeaponModel weapon, float mass)
    {
        owner.Name = weapon.Whole.Name;
        var grabbable = owner.OnLayer(LayerType.Item).AddLoose(weapon.Whole, mass);
        var grips = owner.AddGrabPoints(weapon.Whole, holds: [Holds.Handle(Grip), Holds.UpsideDown(Grip)]).GetAllInChildren<PLMPosableGrabPoint>();
        owner.Add(new PLMGrabPointSwapper { GrabPoints = [.. grips], RotateAxis = [PLMAxis.X, PLMAxis.X] });
        var guard = owner.Child("Balance").At(0, 0.08f, 0);
        owner.Add(new PLMCenterOfMassOverride { CenterOfMass = guard.Transform });
        var tip = weapon.Whole.Mark(ItemMarks.Tip).Position;
        var stabber = owner.Add(new PLMStabber
        {
            Base = owner.Child("Base").At(0, 0.07f, 0).Transform, Tip = owner.Child("Tip").At(tip).Transform,
            StabbingColliders = [owner.Get<BoxCollider>()!],
        });
        owner.Add(new PracticeBlade { Damage = 50 * mass });
        grabbable.ShareWithFriends();
        stabber.Stabbed.Wire(() => Report(true, ImpactSounds.BladeInFlesh[0]));
        stabber.UnStabbed.Wire(() => Report(false, ImpactSounds.Earth[0]));
        return stabber;

        void Report(bool isStabbing, SoundClip sound)
        {
            grabbable.IsStabbing = isStabbing;
            SFXPlayer.Current?.PlaySFX(sound, stabber.Transform.Position);
        }
    }
}
