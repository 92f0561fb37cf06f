namespace Verdane.Game.Foundation;

internal static class PoolContainer
{
    /// <summary>The given container, or a new one named after the template.</summary>
    public static SceneObject For(Template template, SceneObject? container, bool isActive)
    {
        container ??= new SceneObject($"PoolOf[{template.Name}]");
        container.SetActive(isActive);
        return container;
    }
}
