namespace Verdane.Game.TopDown;

/// <summary>Holds a bow in the left hand.</summary>
public sealed class TopDownBowAligner : InHandAligner
{
    public override bool IsActive => playerController.Inventory.OffHandItem is BowBehaviour;

    protected override HandData Hand => LeftHand;
}
