namespace Verdane.Engine.Scenes;

public static class TemplateCopies
{
    /// <summary>Copies the template that built this component and returns the copy's counterpart of it.</summary>
    public static T Instantiate<T>(this T original, SceneObject? parent = null) where T : Component
    {
        var root = original.Object;
        while (root.Template is null)
            root = root.Parent ?? throw new InvalidOperationException($"{original} was not built by a template.");

        var index = root.GetAllInChildren<T>(includeInactive: true).IndexOf(original);
        T counterpart = null!;
        root.Template.Instantiate(parent, null, null, copy => counterpart = copy.GetAllInChildren<T>(includeInactive: true)[index]);
        return counterpart;
    }
}
