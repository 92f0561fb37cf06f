using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The first-person hands, ready for a player's rig.</summary>
internal static class HandTemplates
{
    /// <summary>Gives an object the bones, meshes, poses and fingers of a hand. Its origin is the middle of a handle in the fist.</summary>
    public static PlacedHand AddTo(SceneObject root, bool isLeft)
    {
        var model = HandModels.For(isLeft);
        var hand = AddBones(root, isLeft, out var bones);
        SkinnedVisual Show(string name, Mesh mesh, Material material) =>
            root.Child(name).Add(new SkinnedVisual { Mesh = mesh, Bones = bones, Material = material });

        var palm = root.Child("Palm").At((isLeft ? -1 : 1) * (HandForm.Depth - HandForm.PalmThickness), 0, 0).Turned(isLeft ? 90 : -90);
        var rest = AddFree(root, HandPoses.Default);
        var feeler = root.Add(new PLMPhysicsPoser
        {
            Hand = hand, OpenPose = HandPoses.Open, ClosedPose = HandPoses.Closed, Palm = palm.Transform,
        });
        return new PlacedHand(
            hand,
            root.Add(new PLMHandAnimator { Hand = hand, DefaultPoser = rest, PhysicsPoser = feeler }),
            Show("Skin", model.Bare, Survivor.SkinMaterial),
            Show("Forearm", model.Forearm, Survivor.SkinMaterial),
            Show("Sleeve", model.Sleeve, Finishes.Matte),
            bones[HandRig.Forearm]);
    }

    /// <summary>How a hand is held that has nothing in it. It still closes with the player's.</summary>
    public static PLMHandPoser AddFree(SceneObject root, PLMHandPose pose) =>
        root.Add(new PLMHandPoser { PrimaryPose = new PLMHandPoseBlend { Pose = pose }, Blends = [FollowingThePlayer()] });

    /// <summary>Gives an object the bones of a hand, and what poses them.</summary>
    public static PLMPosableHand AddBones(SceneObject root, bool isLeft, out Transform[] bones)
    {
        var placed = bones = root.Add(new BoneTree(HandModels.For(isLeft).Skeleton)).Transforms;
        return root.Add(new PLMPosableHand
        {
            IsLeft = isLeft,
            Forward = PLMAxis.Z,
            Up = PLMAxis.Y,
            OtherForward = PLMAxis.Z,
            OtherUp = PLMAxis.Y,
            MirrorSettings = Mirroring,
            CapsuleDirection = PLMAxis.Z,
            Thumb = Finger(0),
            Index = Finger(1),
            Middle = Finger(2),
            Ring = Finger(3),
            Pinky = Finger(4),
        });

        PLMPosableFinger Finger(int finger)
        {
            var joints = Enumerable.Range(0, FingerForm.Joints).Select(joint => placed[HandRig.Bone(finger, joint)]).ToList();
            var form = HandForm.Fingers[finger];
            return new PLMPosableFinger
            {
                Root = joints[0],
                Tip = joints[^1].Object.Child($"{form.Name}Tip").At(form.InTip).Transform,
                Bones = joints.ConvertAll(joint => new PLMPosableBone { Transform = joint }),
            };
        }
    }

    /// <summary>Has the hands wear what a player's body wears.</summary>
    public static void Dress(SceneObject root, PlayerModelsController models, params IReadOnlyList<PlacedHand> hands) =>
        root.Add(new HandClothes
        {
            models = models,
            bodies = models.availableModels.ToDictionary(
                body => body.OutfitEquipper,
                body => body.CharacterModel.Object.Find($"Body{BodyRegion.Hands}")!.Require<Visual>()),
            hands = [.. hands.Select(hand => hand.Skin)],
            forearms = [.. hands.Select(hand => hand.Forearm)],
            sleeves = [.. hands.Select(hand => hand.Sleeve)],
            sleeveColors = ColorsOver(BodyRegion.Forearms),
            gloveColors = ColorsOver(BodyRegion.Hands),
            gloveMaterial = Finishes.Matte,
        });

    /// <summary>In a development build, keys write down how a hand is posed.</summary>
    public static void AddRecorder(SceneObject root, PlacedHand left, PlacedHand right) => root.Add(new PLMHandPoseRecorder
    {
        Enabled = App.IsDevelopmentBuild, LeftHand = left.Hand, RightHand = right.Hand, LeftSaveKey = Key.F9, RightSaveKey = Key.F10,
    });

    private static Dictionary<int, Color> ColorsOver(BodyRegion region) =>
        Wardrobe.All.Where(garment => garment.Hides.HasFlag(region)).ToDictionary(Wardrobe.IdOf, garment => garment.Color);

    /// <summary>The bones of both hands mirror each other across X.</summary>
    private static readonly PLMHandMirrorSettings Mirroring = new()
    {
        AssetName = "Hand mirroring",
        AllSetting = new PLMJointMirrorSetting
        {
            YRotation = FingerMirrorRotation.Opposite,
            ZRotation = FingerMirrorRotation.Opposite,
            YPosition = FingerMirrorPosition.Same,
            ZPosition = FingerMirrorPosition.Same,
        },
    };

    /// <summary>Closes each finger as far as the player's own are closed.</summary>
    private static PLMHandPoseBlend FollowingThePlayer() => new()
    {
        Pose = HandPoses.Closed,
        Type = BlendType.Manual,
        ThumbType = PLMFingerType.Close,
        IndexType = PLMFingerType.Close,
        MiddleType = PLMFingerType.Close,
        RingType = PLMFingerType.Close,
        PinkyType = PLMFingerType.Close,
        ThumbStart = 0,
        IndexStart = 0,
    };
}
