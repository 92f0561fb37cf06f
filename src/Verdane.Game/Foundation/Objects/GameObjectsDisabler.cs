namespace Verdane.Game.Foundation;

/// <summary>Hides parts of an item while it sits on a holder.</summary>
public sealed class GameObjectsDisabler : Component
{
    internal List<SceneObject> objectsToDisableWhenOnHolder = [];

    public void SetItemObjects(bool isOnHolder) => objectsToDisableWhenOnHolder.ForEach(part => part.SetActive(!isOnHolder));
}
