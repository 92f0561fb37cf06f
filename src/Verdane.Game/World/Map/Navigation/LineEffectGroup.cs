/*
 * Calls are passed on in the order the drawers were given, and they share one points array, so a
 * drawer that altered it would alter it for those after it.
 */
namespace Verdane.Game.World;

/// <summary>Shows one route through several drawers.</summary>
public sealed class LineEffectGroup(params ILineEffect[] drawers) : ILineEffect
{
    public void RunEffect(Vector3[] points, Transform? target)
    {
        foreach (var drawer in drawers)
            drawer.RunEffect(points, target);
    }

    public void UpdatePoints(Vector3[] points)
    {
        foreach (var drawer in drawers)
            drawer.UpdatePoints(points);
    }

    public void ForceUpdateEffect()
    {
        foreach (var drawer in drawers)
            drawer.ForceUpdateEffect();
    }
}
