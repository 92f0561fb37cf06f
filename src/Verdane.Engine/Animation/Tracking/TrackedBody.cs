namespace Verdane.Engine.Animation;

/// <summary>
/// Bends a humanoid so that it wears a tracked head and two tracked hands: it stands, ducks, crouches and leans, its elbows and knees
/// fall where a person's would, and its feet stay where the animation put them or find a hold on a wall. It works on top of whatever
/// has posed the bones, in the late-frame hooks. The skeleton's bones must rest unturned.
/// </summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed class TrackedBody : Component
{
    /// <summary>The <see cref="DetailLevel"/> from which a body is hardly seen, and is left as it is animated.</summary>
    public const int Unseen = 2;

    private const float NearDistance = 15;

    private static readonly BodyBone[] PartsInOrder =
    [
        BodyBone.Hips, BodyBone.Spine, BodyBone.Chest, BodyBone.UpperChest, BodyBone.Neck, BodyBone.Head,
        BodyBone.LeftShoulder, BodyBone.LeftUpperArm, BodyBone.LeftForearm, BodyBone.LeftHand,
        BodyBone.RightShoulder, BodyBone.RightUpperArm, BodyBone.RightForearm, BodyBone.RightHand,
        BodyBone.LeftThigh, BodyBone.LeftShin, BodyBone.LeftFoot, BodyBone.LeftToes,
        BodyBone.RightThigh, BodyBone.RightShin, BodyBone.RightFoot, BodyBone.RightToes,
    ];

    private readonly PoseJournal journal = new();
    private readonly List<Transform> solvedBones = [];
    private TrackedTrunk? trunk;
    private TrackedArm? leftArm;
    private TrackedArm? rightArm;
    private TrackedLegs? legs;

    /// <summary>The bones to bend; unless set, the first active tree at or below this object. The tree's object is turned too.</summary>
    public BoneTree? Bones
    {
        get => field ??= Object?.GetInChildren<BoneTree>();
        set
        {
            (field, trunk) = (value, null);
            solvedBones.Clear();
        }
    }

    /// <summary>Where the head bone should be. Without it nothing is bent.</summary>
    public Transform? Head { get; set; }

    /// <summary>Where the bone of the left hand should be; without it the arm moves as it is animated.</summary>
    public Transform? LeftHand { get; set; }

    public Transform? RightHand { get; set; }

    /// <summary>From 0, a neck that follows the head, to 1, one that stays in line with the chest.</summary>
    public float NeckStiffness { get; set; } = 0.4f;

    /// <summary>How far the head may turn, in degrees, before the whole body turns after it.</summary>
    public float MaxRootAngle { get; set; } = 25;

    /// <summary>From 0 to 1, how closely the chest keeps to where the head looks.</summary>
    public float HeadClampWeight { get; set; } = 0.6f;

    /// <summary>For a body whose joints something else goes by.</summary>
    public bool SolvesUnseen { get; set; }

    /// <summary>What the feet push against where there is no ground below them.</summary>
    public LayerMask Footholds { get; set; } = LayerMask.None;

    /// <summary>0 close to the main camera, 1 further away, and <see cref="Unseen"/>.</summary>
    public int DetailLevel { get; private set; }

    /// <summary>Whether there are bones to solve and something to solve them for.</summary>
    public bool IsReady => Head.Exists() && Bones.Exists();

    /// <summary>All that <see cref="Solve"/> moves, the turned root first.</summary>
    public IReadOnlyList<Transform> SolvedBones
    {
        get
        {
            if (solvedBones.Count == 0 && Bones is { } tree)
            {
                solvedBones.Add(tree.Transform);
                foreach (var part in PartsInOrder)
                {
                    if (tree.Find(part) is { } bone)
                        solvedBones.Add(bone);
                }
            }

            return solvedBones;
        }
    }

    /// <summary>Bends the body now. While this is enabled, that happens each frame.</summary>
    public void Solve()
    {
        if (!IsReady)
            return;

        journal.Undo();
        var tree = Bones!;
        if (trunk is null)
        {
            trunk = new TrackedTrunk(tree);
            leftArm = TrackedArm.Of(tree, isLeft: true);
            rightArm = TrackedArm.Of(tree, isLeft: false);
            legs = TrackedLegs.Of(tree);
        }

        var head = Head!.Pose;
        var heading = trunk.TurnRoot(head, MaxRootAngle);
        DetailLevel = Measure(tree, head.Position);
        if (DetailLevel >= Unseen && !SolvesUnseen)
            return;

        legs?.NoteAnimatedFeet();
        var twist = TrackedTrunk.TwistTowards(head, heading, LeftHand.OrNull()?.Position, RightHand.OrNull()?.Position);
        var lean = trunk.Reach(head, heading, twist, this, journal);
        leftArm?.Reach(LeftHand.OrNull(), trunk.ChestTurn, journal);
        rightArm?.Reach(RightHand.OrNull(), trunk.ChestTurn, journal);
        legs?.Stand(heading, lean, Footholds, journal);
    }

    /// <summary>Brings only the hands to their places. A body that is not solved anew each frame still keeps hold of things so.</summary>
    public void ReachHands()
    {
        if (trunk is null || !IsReady)
            return;

        leftArm?.Reach(LeftHand.OrNull(), trunk.ChestTurn, journal);
        rightArm?.Reach(RightHand.OrNull(), trunk.ChestTurn, journal);
    }

    /// <summary>Forgets where the feet were, so that nothing stretches after a jump to another place.</summary>
    public void Reset() => legs?.Forget();

    protected override void OnLateFrame() => Solve();

    protected override void OnDisable() => Reset();

    private static int Measure(BoneTree tree, Vector3 head)
    {
        if (RenderWorld.Current.LastLookFrame >= Time.Frame - 1 && tree.IsOutOfSight())
            return Unseen;
        return Camera.Main is { } camera && Vector3.Distance(camera.Transform.Position, head) > NearDistance ? 1 : 0;
    }
}
