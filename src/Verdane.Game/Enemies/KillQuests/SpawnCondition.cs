namespace Verdane.Game.Enemies;

/// <summary>Something that can hold back a quest's next wave.</summary>
public abstract class SpawnCondition : Component
{
    public abstract bool CanSpawn();
}
