/*
 * Sets the two hand rigs to opposite weights of 1 and 0 by the player's dominant hand, when the
 * component is enabled and again whenever that hand changes.
 */
namespace Verdane.Game.Player;

/// <summary>Gives all the weight to the rig of the dominant hand.</summary>
public sealed class DominantHandIKRigEnabler : Component
{
    [Wired] internal Rig rigRightHand;
    [Wired] internal Rig rigLeftHand;
    [Wired] internal PlayerController playerController;

    public void EnableDominanrHand()
    {
        rigRightHand.Weight = playerController.IsRightHandDominant ? 1 : 0;
        rigLeftHand.Weight = 1 - rigRightHand.Weight;
    }

    protected override void OnCreate() => playerController.OnDominantHandChanged += EnableDominanrHand;

    protected override void OnEnable() => EnableDominanrHand();
}
