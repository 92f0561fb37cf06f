namespace Verdane.Game.Foundation;

/// <summary>Shows one of several objects, drawn anew each time it is enabled.</summary>
public sealed class RandomGameObjectEnabler : Component
{
    internal List<SceneObject> objectsPool = [];

    protected override void OnEnable()
    {
        var chosen = Rng.Pick(objectsPool);
        foreach (var candidate in objectsPool)
            candidate.SetActive(candidate == chosen);
    }
}
