namespace Verdane.Game.Foundation;

/// <summary>An object with a local pose to put it back to.</summary>
public sealed class GameObjectWithTransform(SceneObject sceneObject, Vector3 localPosition, Vector3 localEulerAngles)
{
    public SceneObject SceneObject { get; set; } = sceneObject;

    public Vector3 LocalPosition { get; set; } = localPosition;

    public Vector3 LocalEulerAngles { get; set; } = localEulerAngles;
}
