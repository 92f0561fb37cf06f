/*
 * Lists used arrows oldest first and, once one more than the limit is added, has the pool destroy
 * the oldest. Only RemoveUsedArrow takes an entry off the list.
 */
namespace Verdane.Game.Combat;

/// <summary>Keeps the number of arrows left lying about in check.</summary>
public sealed class ArrowsPoolController : SceneSingleton<ArrowsPoolController>
{
    internal int maxNumberOfArrows = 20;

    private readonly List<SceneObject> usedArrows = [];

    public void AddUsedArrow(SceneObject arrow)
    {
        usedArrows.Add(arrow);
        if (usedArrows.Count > maxNumberOfArrows)
            PrefabPoolController.Instance.DestroyPoolElement(usedArrows[0]);
    }

    public void RemoveUsedArrow(SceneObject arrow) => usedArrows.Remove(arrow);
}
