namespace Verdane.Game.Combat;

/// <summary>Something that must hold for a mark to be shown.</summary>
public abstract class DecalDisplayCondition : Component
{
    public abstract bool IsSatisfied(DecalCollisionInfo hitInfo);
}
