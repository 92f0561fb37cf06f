/*
 * Goes through the hits in the order given and looks for a nest among each collider's parents,
 * reading no further than hitCollidersCount, and returns after lighting one.
 */
namespace Verdane.Game.Enemies;

/// <summary>Lets an explosion light the first nest it reaches.</summary>
public sealed class EnemyNestActivator : Component
{
    public void ActivateNest(Collider[] hitColliders, int hitCollidersCount)
    {
        foreach (var collider in hitColliders.AsSpan(0, hitCollidersCount))
        {
            if (collider.GetInParents<EnemyNestController>() is { } nest)
            {
                nest.ActivateEnemyNest();
                return;
            }
        }
    }
}
