namespace Verdane.Game.Pellam;

/// <summary>A bow whose string and arrow hang on joints.</summary>
public class PLMPhysicsBow : PLMBowBase
{
    private SixAxisJoint? stringJoint;
    private SixAxisJoint? limitJoint;
    private Vector3 nockLocalPosition;

    /// <summary>How hard a free string goes home.</summary>
    public float StringSpring { get; set; } = 10000;

    /// <summary>How hard it pulls at the hand.</summary>
    public float StringHeldSpring { get; set; } = 100;

    protected SixAxisJoint? NockJoint { get; private set; }

    protected SixAxisJoint? RestJoint { get; private set; }

    private Body Nock => NockGrabbable.Require<Body>();

    /// <summary>Draws the string as far as it is drawn in another player's game, from 0 to 1, or with null lets go of it.</summary>
    public void DrawCopy(float? tension)
    {
        Nock.IsKinematic = tension is not null || Grabbable.IsSocketed;
        Nock.Transform.LocalPosition = nockLocalPosition - Forward * (StringLimit * (tension ?? 0));
    }

    protected override void OnEnable()
    {
        nockLocalPosition = NockGrabbable.Transform.LocalPosition;
        stringJoint = JoinString(NockRestPosition - Forward * StringLimit);
        stringJoint.TargetPosition = Vector3.UnitX * StringLimit;
        PullString(StringSpring);
        if (StringLimitStyle == PLMBowLimitStyle.Limit)
            limitJoint = JoinString(NockRestPosition);
    }

    protected override void OnDisable()
    {
        Cut(stringJoint);
        Cut(limitJoint);
    }

    protected override void AfterPhysicsStepBow()
    {
        // The arrow slides over the rest, which so touches another part of its shaft in each step.
        if (RestJoint.Exists() && Arrow is { } arrow)
            RestJoint.ConnectedAnchor = arrow.Transform.ToLocalPoint(Rest.Position).Along(Vector3.Forward);
    }

    protected override void ShootArrow(Vector3 direction)
    {
        var arrow = Arrow!;
        var pose = arrow.Rigidbody.Pose;
        this.ExecuteNextFixedUpdate(() =>
        {
            if (arrow != Arrow || !arrow.Exists())
                return;
            arrow.Rigidbody.Pose = pose;
            base.ShootArrow(direction);
        });
    }

    protected override void OnArrowNocked(PLMArrow arrow)
    {
        base.OnArrowNocked(arrow);

        // The rest may lie beside the line of the string, so the arrow must be free to turn on it.
        NockJoint = Nock.Object.Add(new SixAxisJoint
        {
            ConnectedBody = arrow.Rigidbody,
            ConnectedAnchor = arrow.NotchPointLocal,
            Slides = JointFreedom.Locked,
        });
        RestJoint = Object.Add(new SixAxisJoint
        {
            Axis = Forward,
            SecondaryAxis = PLMUtilities.OrthogonalVector(Forward),
            ConnectedBody = arrow.Rigidbody,
            Anchor = Transform.ToLocalPoint(Rest.Position),
            ConnectedAnchor = arrow.Transform.ToLocalPoint(Rest.Position),
            SlideY = JointFreedom.Locked,
            SlideZ = JointFreedom.Locked,
        });
    }

    protected override void OnArrowRemoved(PLMArrow arrow)
    {
        base.OnArrowRemoved(arrow);
        Cut(NockJoint);
        Cut(RestJoint);
    }

    protected override void OnStringGrabbed(PLMHandGrabber hand, PLMGrabbable nock)
    {
        PullString(StringHeldSpring);
        if (ArrowNocked)
            hand.DisableHandCollision(Arrow!.Grabbable);
    }

    protected override void OnStringReleased(PLMHandGrabber hand, PLMGrabbable nock) => PullString(StringSpring);

    protected override void OnBowSocketed()
    {
        base.OnBowSocketed();
        Nock.IsKinematic = true;
        Nock.Transform.LocalPosition = nockLocalPosition;
    }

    protected override void OnBowUnsocketed() => Nock.IsKinematic = false;

    private static void Cut(SixAxisJoint? joint)
    {
        if (joint.Exists())
            joint.DestroyComponentNow();
    }

    private SixAxisJoint JoinString(Vector3 anchor) => Object.Add(new SixAxisJoint
    {
        Axis = Forward,
        SecondaryAxis = PLMUtilities.OrthogonalVector(Forward),
        ConnectedBody = Nock,
        ConnectedAnchor = Vector3.Zero,
        Anchor = anchor,
        SlideX = JointFreedom.Limited,
        SlideY = JointFreedom.Locked,
        SlideZ = JointFreedom.Locked,
        Turns = JointFreedom.Locked,
        SlideLimit = StringLimit,
    });

    private void PullString(float spring) => stringJoint.OrNull()?.XDrive = new SpringDrive(spring, 0, spring);
}
