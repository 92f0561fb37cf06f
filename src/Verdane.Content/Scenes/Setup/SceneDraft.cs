namespace Verdane.Content.Scenes;

/// <summary>A scene while the areas of the game add to it.</summary>
internal sealed class SceneDraft(Scene scene, SceneName name, FrontEnd frontEnd)
{
    public Scene Scene { get; } = scene;

    public SceneName Name { get; } = name;

    public FrontEnd FrontEnd { get; } = frontEnd;

    /// <summary>Whether it is where the program starts.</summary>
    public bool IsBoot => !IsMap && Name != SceneName.MainMenu;

    public bool IsMap => Name is SceneName.Verdane or SceneName.DevTest;

    /// <summary>
    /// In the boot scene, the object that keeps the player's record across scenes. What answers to what the player gets and does belongs
    /// here, as much of that happens in the main menu.
    /// </summary>
    public SceneObject PlayerRecord => Find<UserSaveManager>().Object;

    public SceneObject Child(string objectName) => Scene.Child(objectName);

    public SceneObject Child(Template template) => Scene.Child(template);

    /// <summary>Puts a component on a root object of its own, as a manager that may be kept across scenes needs.</summary>
    public T Add<T>(T component) where T : Component => Child(component.GetType().Name).Add(component);

    public T Find<T>() where T : class
    {
        foreach (var root in Scene.Roots)
        {
            if (root.GetInChildren<T>(includeInactive: true) is { } found)
                return found;
        }

        throw new InvalidOperationException($"Scene {Name} has no {typeof(T).Name}.");
    }

    public List<T> FindAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in Scene.Roots)
            root.GetAllInChildren(found, includeInactive: true);
        return found;
    }
}
