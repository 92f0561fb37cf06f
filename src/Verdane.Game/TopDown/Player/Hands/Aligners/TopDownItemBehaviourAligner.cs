namespace Verdane.Game.TopDown;

/// <summary>Holds anything else. Food is left to the animation while it is being eaten.</summary>
public sealed class TopDownItemBehaviourAligner : InHandAligner
{
    public override bool IsActive => true;

    public override void AlignToHands()
    {
        if (Action != ItemAction.Use || !playerController.IsHoldingEdible)
            base.AlignToHands();
    }
}
