namespace Verdane.Game.TopDown;

/// <summary>The arrow in the archer's hand, from taking it up until the string is let go.</summary>
public sealed class TopDownFakeArrowController : Component
{
    [Wired] internal SceneObject arrow;
    [Wired] internal TopDownBowController bowController;

    /// <summary>From the hand to the arrow's origin, along the arrow's own axes.</summary>
    internal Vector3 arrowOffset;

    protected override void OnEnable()
    {
        Hide();
        bowController.OnStartUse += Show;
        bowController.OnStopPull += Hide;
        bowController.OnStopUse += Hide;
    }

    protected override void OnDisable()
    {
        bowController.OnStartUse -= Show;
        bowController.OnStopPull -= Hide;
        bowController.OnStopUse -= Hide;
    }

    protected override void OnLateFrame()
    {
        if (!arrow.IsActive || bowController.BowBehaviour.OwnersPlayerController is not { } archer)
            return;
        var hand = archer.ModelData.HandDataRight.handTransform.Position;
        var towardsBow = Quaternion.Look(bowController.Transform.Position - hand);
        arrow.Transform.Pose = new Pose(hand + towardsBow * arrowOffset, towardsBow);
    }

    private void Show() => arrow.SetActive(true);

    private void Hide() => arrow.SetActive(false);
}
