/*
 * Starts a timer on each enable that hands the object back to the shared pool;
 * TimeParticlePoolController runs the same routine for effects.
 */
namespace Verdane.Game.Foundation;

/// <summary>Returns a dropped magazine to the pool after a while.</summary>
public sealed class MagazinePoolElementController : Component
{
    internal float timeToDissapear = 5;

    protected override void OnEnable() => StartRoutine(ReturnAfter(Object, timeToDissapear));

    /// <summary>
    /// Otherwise an old timer could return a copy that has since been handed out again.
    /// </summary>
    protected override void OnDisable() => StopRoutines();

    internal static IEnumerator<Wait> ReturnAfter(SceneObject copy, float seconds)
    {
        yield return Wait.Seconds(seconds);
        PrefabPoolController.Instance.DestroyPoolElement(copy);
    }
}
