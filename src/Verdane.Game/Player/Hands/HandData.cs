namespace Verdane.Game.Player;

/// <summary>One hand of a character model.</summary>
public sealed class HandData
{
    [Wired] internal Transform handTransform;

    /// <summary>What a held item is parented to.</summary>
    [Wired] internal Transform handRoot;

    internal Transform? handModel;
    internal Transform? lowerArm;
    internal Transform? pointer;
    internal HandFingersIKHolder? handFingersIKHolder;
    internal Vector3 offsetPosition;
    internal Vector3 offsetRotation;
    internal List<Component> components = [];

    public T? GetComponent<T>() where T : class => components.Find(static component => component is T) as T;
}
