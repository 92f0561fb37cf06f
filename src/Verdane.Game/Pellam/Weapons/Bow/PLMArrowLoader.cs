namespace Verdane.Game.Pellam;

/// <summary>Puts an arrow on the string of an empty bow when it is grabbed. Once there are enough of them, it is the oldest.</summary>
public class PLMArrowLoader : Component
{
    private readonly Queue<PLMArrow> arrows = [];
    private PLMPhysicsBow bow = null!;

    [Wired] public PLMGrabbable NockGrabbable { get; set; }

    public Template? ArrowPrefab { get; set; }

    public int MaxArrows { get; set; } = 12;

    /// <summary>Takes away what has been shot.</summary>
    public void ClearArrows()
    {
        for (var left = arrows.Count; left > 0; left--)
        {
            var arrow = arrows.Dequeue();
            if (arrow == bow.Arrow || arrow.Grabbable.IsBeingHeld)
            {
                arrows.Enqueue(arrow);
                continue;
            }

            arrow.Get<PLMStabber>()?.ForceUnstab(fireEvents: false);
            arrow.Object.Destroy();
        }
    }

    /// <summary>An arrow from this bow in another player's game.</summary>
    public void ShootCopy(Pose from, Vector3 velocity)
    {
        if (ArrowPrefab is null)
            return;

        var arrow = TakeArrow(ArrowPrefab);
        arrow.Transform.Pose = from;
        (arrow.Rigidbody.Velocity, arrow.Rigidbody.AngularVelocity) = (velocity, Vector3.Zero);
        arrow.Flying = true;
    }

    protected override void OnStart()
    {
        bow = Require<PLMPhysicsBow>();
        NockGrabbable.HandGrabbed.Add(OnStringGrabbed);
    }

    private void OnStringGrabbed(PLMHandGrabber hand, PLMGrabbable nock)
    {
        if (hand.IsMine && !bow.ArrowNocked && ArrowPrefab is not null)
            bow.NockArrow(TakeArrow(ArrowPrefab));
    }

    private PLMArrow TakeArrow(Template template)
    {
        var arrow = arrows.Count < MaxArrows ? template.Instantiate().Require<PLMArrow>() : arrows.Dequeue();
        arrow.Get<PLMStabber>()?.ForceUnstab(fireEvents: false);
        arrows.Enqueue(arrow);
        return arrow;
    }
}
