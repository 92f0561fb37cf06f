using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Bows whose string a hand draws.</summary>
internal static class HeldBows
{
    private const float Draw = 0.45f;

    /// <summary>From here on the arrow flies at its full speed.</summary>
    private const float GoodDraw = 0.3f;

    private const float RestAside = 0.02f;

    /// <summary>Only the grip is solid, which leaves the string to the other hand.</summary>
    public static readonly Vector3 GripSize = new(0.05f, 0.5f, 0.07f);

    private static readonly Vector3 BehindShoulder = new(0.17f, -0.08f, -0.12f);

    private static readonly Model Quiver = new("Quiver", m =>
    {
        m.Pipe(0.045f, 0.04f, 0.55f, Palette.Leather, 8).At(0, -0.55f, 0);
        for (var arrow = 0; arrow < 3; arrow++)
            m.Add(AmmoModels.SlimArrow).Turn(x: 90).At(0.02f * (arrow - 1), 0.1f, 0.015f * (arrow % 2));
    });

    private static readonly Material Ghost = new() { Name = "Ghost arrow", Blend = BlendMode.Alpha, IsLit = false };

    /// <summary>The arrow on the string, and the one that flies.</summary>
    public static readonly Template Arrow = new("HeldArrow", root =>
    {
        var parts = ArrowParts.Add(root, AmmoModels.SlimArrow, tipRadius: 0.02f, trailWidth: 0.015f);
        root.Add(new PLMGrabbable { ForceGrabbable = false, AutoApplyLayer = false });
        root.Add(new PLMTarsilArrow
        {
            Notch = root.Child("Notch").Transform,
            trailRenderer = parts.Trail,
            stabber = parts.Stabber,
            hitController = parts.Hits,
            sounds = parts.Sounds,
        });
    });

    /// <summary>An arrow as a quiver hands it out, for a hand to lay on the string.</summary>
    public static readonly Template QuiverArrow = new("QuiverArrow", root =>
    {
        var model = AmmoModels.SlimArrow;
        root.OnLayer(LayerType.Item).Add(model);
        var solid = root.Add(new BoxCollider { Center = model.Bounds.Center, Size = model.Bounds.Size });
        root.Add(new Body { Mass = 0.05f, IsInterpolated = true });
        root.AddGrabPoints(model, 1, Holds.Knob(Vector3.Forward * 0.02f));

        // In the quiver it is not solid, and is found by its end.
        root.Add(new SphereCollider { Radius = 0.07f, Center = Vector3.Forward * 0.03f, IsTrigger = true });
        root.Add(new QuiverArrow
        {
            arrowCollider = solid,
            arrowGrabbable = root.Add(new PLMGrabbable { HoldType = PLMHoldType.OneHand, ForceGrabbable = false, RequireLineOfSight = false }),
        });
    });

    public static void Add(BowParts parts)
    {
        var (root, design) = (parts.Root, parts.Design);
        var scale = parts.Model.Transform.LocalScale.X;
        root.AddGrabPoints(design.Model.Whole, scale);
        var grabbable = root.Require<PLMGrabbable>();
        grabbable.HoldType = PLMHoldType.OneHand;

        var grip = root.Require<BoxCollider>();
        (grip.Center, grip.Size) = (Vector3.Zero, GripSize);

        // Below what is aimed at.
        HeldReadouts.AddCount(parts.Bow, new Vector3(-0.1f, -0.1f, 0));
        var restOfString = parts.Bow.nock.Object.Transform.LocalPosition * scale;
        var bow = AddString(
            root, restOfString, parts.String, new PLMTarsilPhysicsBow { bowBehaviour = parts.Bow, Speed = design.Speed }, nameof(Arrow));
        var nockGrabbable = bow.NockGrabbable;
        root.Add(new DynamicBowOffset { plmBowBase = bow, offsetValueX = -0.03f, offsetValueY = 0.03f });
        root.Add(new WeaponPartsToGrab
        {
            weaponPartDataList = [new(WeaponPart.Firearm, grabbable), new(WeaponPart.Gate, nockGrabbable)],
        });
        var pattern = root.Child("Pattern").At(restOfString).Inactive();
        pattern.Add(AmmoModels.SlimArrow).Material = Ghost;
        root.Add(new ArrowLoader
        {
            bow = bow, nockGrabbable = nockGrabbable, bowGrabbable = grabbable, arrowPrefab = Arrow, quiverAmmoPrefab = QuiverArrow,
            arrowPattern = pattern,
        });
        var detector = root.Child("Arrow detector").At(restOfString).OnLayer(LayerType.Item);
        detector.Add(new SphereCollider { Radius = 0.15f, IsTrigger = true });
        detector.Add(new BowArrowDectector { bow = bow });
        root.Add(new BowSoundsController
        {
            bow = bow, audioSource = root.AddSpeaker(), stringClip = BowSounds.Creak, arrowReleaseClip = BowSounds.Release,
        });
    }

    /// <summary>Strings a bow, whose grip and body are in place.</summary>
    /// <param name="root">The bow.</param>
    /// <param name="rest">Where the arrow goes on the string.</param>
    /// <param name="shown">The string as it is drawn, on the limbs that it bends.</param>
    /// <param name="bow">How it shoots.</param>
    /// <param name="arrows">What it takes from a hand.</param>
    public static T AddString<T>(SceneObject root, Vector3 rest, SceneObject shown, T bow, string arrows) where T : PLMPhysicsBow
    {
        var nock = root.Child("Nock").At(rest).OnLayer(LayerType.Item);

        // Heavier, it would swing the whole bow to and fro.
        nock.Add(new Body { Mass = 0.02f, HasGravity = false, IsInterpolated = true });
        nock.Add(new SphereCollider { Radius = 0.03f, IsTrigger = true });
        nock.AddGrabPoints(Model.Of(shown.Require<MeshVisual>().Mesh!), 1, Holds.String(Vector3.Zero));
        bow.NockGrabbable = nock.Add(new PLMGrabbable
        {
            HoldType = PLMHoldType.OneHand, ForceGrabbable = false, RequireLineOfSight = false, AutoApplyLayer = false,
        });
        var point = nock.Child("Nocking point");
        point.Add(new SphereCollider { Radius = 0.01f, IsTrigger = true });
        point.Add(new PLMStringSocketFilter { SocketType = arrows });
        point.Add(new PLMNockingPoint());

        (bow.StringLimit, bow.SpeedCurve) = (Draw, Curve.Linear((0, 0.35f), (GoodDraw / Draw, 1)));
        (bow.LeftRest, bow.RightRest) = (Rest(-RestAside), Rest(RestAside));
        root.Add(bow);

        // With a hand on the string, it points from one hand to the other.
        root.Add(new PLMTwoHandStrength { Others = [bow.NockGrabbable] });
        root.Add(new PLMBowAnimator { Animator = BowParts.AddBend(shown.Parent!) });
        root.Add(new BowStringLine
        {
            nock = nock.Transform,
            straight = shown.Require<MeshVisual>(),
            drawn = root.Add(new LineVisual { Width = 0.005f, Color = Palette.Cream, Enabled = false }),
        });
        return bow;

        Transform Rest(float aside) => root.Child("Rest").At(aside, rest.Y, 0).Transform;
    }

    /// <summary>Adds what an archer needs: the way to share shots, and for either hand a quiver behind the shoulder of the one that draws.</summary>
    public static void AddArcher(PlayerDraft player, SceneObject trunk)
    {
        player.Root.Add(new NetworkArrowShooter { player = player.Find<VRPlayerController>(), arrowPrefab = Arrow });
        AddQuiver(player, trunk, AmmoContainerHandRelation.Offhand);
        AddQuiver(player, trunk, AmmoContainerHandRelation.Dominant);
    }

    private static void AddQuiver(PlayerDraft player, SceneObject trunk, AmmoContainerHandRelation hand)
    {
        var root = trunk.Child("Quiver").Inactive();
        root.Add(Quiver);
        player.Find<PlayerHoldersController>().AmmoContainers.Add(root.Add(new ArrowsQuiver
        {
            playerController = player.Find<VRPlayerController>(),
            HandledTypes = [WeaponTypes.Bow],
            CorrespondingHand = hand,
            positionChanger = root.Add(new AmmoContainerPositionChanger
            {
                containerPositions = [Place(ContainerSlotPosition.LeftHand, 1), Place(ContainerSlotPosition.RightHand, -1)],
            }),
        }));

        ContainerPosition Place(ContainerSlotPosition bowHand, int side)
        {
            var place = trunk.Child($"Quiver for {bowHand}").At(BehindShoulder * new Vector3(side, 1, 1)).Turned(0, roll: side * -20);
            var arrows = place.Child("Arrows").At(0, 0.12f, 0);
            arrows.Transform.LocalRotation = Quaternion.FromEuler(90, 0, 0);
            return new(bowHand, place.Transform, arrows.Transform);
        }
    }
}
