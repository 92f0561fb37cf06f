namespace Verdane.Game.Enemies;

/// <summary>A further test of a point at which an area wants to raise a pack.</summary>
public abstract class AdditionalSpawnCondition : Component
{
    public abstract bool CanSpawnOnPoint(Vector3 point);
}
