namespace Verdane.Game.Combat;

/// <summary>Fails on the people of the story, who move about within what stops a shot: a mark on that would hang in the air.</summary>
public sealed class IsThingDecalDisplayCondition : DecalDisplayCondition
{
    public override bool IsSatisfied(DecalCollisionInfo hitInfo) => hitInfo.collider.GetInParents<NPCTalkController>() is null;
}
