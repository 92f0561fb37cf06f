namespace Verdane.Game.VrPlayer;

/// <summary>The ragdoll of a friend's body, which otherwise bends to their head and hands.</summary>
[RunOrder(RunOrderAttribute.Late + 25)]
public sealed class FriendRagdollController : RisingRagdollController
{
    /// <summary>What keeps the body below the head.</summary>
    internal List<Component> supports = [];
    internal List<FallingHand> hands = [];

    private bool isDown;
    private bool hasHands;

    public void Fall()
    {
        SetDown(true);
        Collapse();
    }

    public void GetUp()
    {
        if (!isDown)
            return;
        SetDown(false);
        StandUp();
    }

    protected override void OnDisable()
    {
        SetDown(false);
        base.OnDisable();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var hadHands = hasHands;
        hasHands = isDown || IsRising;
        if (hasHands)
            hands.ForEach(static hand => hand.FollowBody());
        else if (hadHands)
            hands.ForEach(static hand => hand.FollowPlayer());
    }

    /// <summary>Limbs that stand would be in the way of whatever the player holds and shoots.</summary>
    private void SetDown(bool isDown)
    {
        this.isDown = isDown;
        supports.ForEach(part => part.Enabled = !isDown);
        ragdollColliders.ForEach(limb => limb.Collider.Enabled = isDown);
    }
}
