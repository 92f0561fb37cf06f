namespace Verdane.Engine.Scenes;

public enum SceneLoadMode
{
    /// <summary>Replaces every loaded scene and becomes the active one.</summary>
    Single = 0,
    Additive = 1,
}
