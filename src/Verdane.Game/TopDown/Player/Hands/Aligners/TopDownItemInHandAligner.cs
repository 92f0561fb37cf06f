namespace Verdane.Game.TopDown;

/// <summary>Chooses how an item is held when it goes into a hand, and holds it so after each pose of the body.</summary>
public sealed class TopDownItemInHandAligner : Component, ILimbPoser
{
    [Wired] internal IInHandAligner defaultAligner;
    [Wired] internal InventoryController inventoryController;
    internal List<IInHandAligner> itemAligners = [];

    private IInHandAligner? activeAligner;

    public void Initialize(ItemBehavior item)
    {
        activeAligner = itemAligners.Find(aligner => aligner.IsActive) ?? defaultAligner;
        activeAligner.Initialize(item.GetInChildren<TopDownItemGrabPoints>());
    }

    public void ResetItemGrabPoints() => activeAligner = null;

    public void OnPoseLimbs(LimbGoals goals)
    {
        goals.LeftHand.PositionWeight = 0;
        activeAligner?.AlignToHands();
        activeAligner?.AnimatorIK(goals);
    }

    protected override void OnEnable() => inventoryController.OnUnequip += ResetItemGrabPoints;

    protected override void OnDisable() => inventoryController.OnUnequip -= ResetItemGrabPoints;
}
