namespace Verdane.Game.Combat;

/// <summary>Holds on the bodies of other players.</summary>
public sealed class IsNotLocalPlayerDecalDisplayCondition : DecalDisplayCondition
{
    public override bool IsSatisfied(DecalCollisionInfo hitInfo) => hitInfo.collider.GetInParents<PlayerController>() is { isMine: false };
}
