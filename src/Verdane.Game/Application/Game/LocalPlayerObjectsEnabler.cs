namespace Verdane.Game.Application;

/// <summary>Shows objects on the local player's own copy only.</summary>
public sealed class LocalPlayerObjectsEnabler : Component, IPlayerComponentSetupable
{
    internal List<SceneObject> gameObjects = [];

    public void AutorityChange(bool hasAutority) => gameObjects.ForEach(shown => shown.SetActive(hasAutority));
}
