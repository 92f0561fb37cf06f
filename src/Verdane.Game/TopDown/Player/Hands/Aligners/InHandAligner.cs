namespace Verdane.Game.TopDown;

/// <summary>Holds an item along one hand. It goes by the networked animation block alone, so every peer holds it alike.</summary>
public abstract class InHandAligner : Component, IInHandAligner
{
    private const float ReachPerSecond = 8;

    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal PlayerModelsController modelsController;
    [Wired] internal TopDownPlayerAnimatorController playerAnimatorController;

    private float leftHandWeight;

    public abstract bool IsActive { get; }

    protected TopDownItemGrabPoints? GrabPoints { get; private set; }

    protected PlayerAnimationsData Block => playerAnimatorController.AnimatorParamsData;

    protected ItemAction Action => (ItemAction)Block.ItemAction;

    protected WeaponTypes WeaponType => (WeaponTypes)Block.WeaponType;

    protected HandData RightHand => modelsController.ActiveModel.HandDataRight;

    protected HandData LeftHand => modelsController.ActiveModel.HandDataLeft;

    protected virtual HandData Hand => RightHand;

    protected virtual Vector3 AimDirection => Hand.handTransform.Forward;

    protected virtual bool IsAimingOrUsing => Block.IsZoom || Action == ItemAction.Use;

    protected virtual bool WantsLeftHand => false;

    public void Initialize(TopDownItemGrabPoints? grabPoints)
    {
        GrabPoints = grabPoints;
        leftHandWeight = 0;
        grabPoints?.AlignToHands(Hand, AimDirection, IsAimingOrUsing);
    }

    public virtual void AlignToHands() => GrabPoints?.AlignToHands(Hand, AimDirection, IsAimingOrUsing);

    public void AnimatorIK(LimbGoals goals)
    {
        if (GrabPoints?.LeftHandPoint is not { } grip)
            return;

        // The goal is the wrist's, and it is the middle of the fist that belongs on the grip.
        leftHandWeight = Scalar.Approach(leftHandWeight, WantsLeftHand ? 1 : 0, ReachPerSecond * Time.Delta);
        goals.LeftHand.Position = grip.Position + (LeftHand.handRoot.Position - LeftHand.handTransform.Position);
        goals.LeftHand.PositionWeight = leftHandWeight;
    }
}
