/*
 * Builds one pool per listed effect at creation, each under its own child object, and then lends
 * objects out by tag. Borrowers must return an object under the tag they took it with.
 */
namespace Verdane.Game.Combat;

/// <summary>Keeps the frequent effects, such as bullets and smoke, ready in pools.</summary>
public sealed class EffectsPoolController : SceneSingleton<EffectsPoolController>
{
    internal List<(EffectTag Type, Template Template, int Amount)> effectsToPool = [];

    private readonly Dictionary<EffectTag, PoolWrapper> pools = [];

    /// <summary>
    /// A tag that is not in effectsToPool throws.
    /// </summary>
    public SceneObject GetFromPool(EffectTag type) => pools[type].GetFromPool();

    public void ReturnToPool(EffectTag type, SceneObject effect) => pools[type].ReturnToPool(effect);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (type, template, amount) in effectsToPool)
        {
            var pool = pools[type] = new PoolWrapper(template, amount, amount, Object.Child(template.Name));
            // ToList takes all objects out before the first goes back. Returned one by one, the
            // same object could be handed out again instead of a new one being made.
            Enumerable.Range(0, amount).Select(_ => pool.GetFromPool()).ToList().ForEach(pool.ReturnToPool);
        }
    }
}
