/*
 * Empties the container before it adds the templates in their order, so earlier contents are
 * replaced.
 */
namespace Verdane.Game.World;

/// <summary>Fills a container with a platform's objects.</summary>
public sealed class PrefabGraphicPlatformChanger : GraphicPlatformChanger<Template[]>
{
    [Wired] internal SceneObject containerForInstances;

    protected override void Apply(Template[] templates)
    {
        // Relies on DestroyNow taking the child out of Children at once; otherwise the loop would
        // not end.
        while (containerForInstances.Children.Length > 0)
            containerForInstances.Children[^1].DestroyNow();

        foreach (var template in templates)
            containerForInstances.Child(template);
    }
}
