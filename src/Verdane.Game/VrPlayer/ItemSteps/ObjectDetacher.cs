/*
 * Takes a piece off its item as a loose physics body, and can put it back where it was. `OnCreate`
 * records the piece's parent and local pose, which `ResetObject` restores, so creation has to come
 * before any reset. `IsObjectDetached` keeps a second detach from doing anything, and tells
 * `OnDestroy` whether the piece must be destroyed separately. As an input receiver it detaches on
 * the button, and goes back only if the visuals are to be reset.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Sets a piece of an item free, and puts it back in its place.</summary>
public sealed class ObjectDetacher : Component, IItemInteractionInput
{
    [Wired] internal SceneObject objectToDetach;
    [Wired] internal Body rigidbody;
    internal SceneObject? detachedObjectTargetParent;

    /// <summary>Where a push sends it.</summary>
    internal Transform? forceTargetDirection;

    /// <summary>What it flies along with at first.</summary>
    internal Body? startVelocityReference;

    internal float forceStrength;
    internal List<Collider> objectColliders = [];
    internal AudioEmiter? audioEmiter;
    internal IReadOnlyList<SoundClip> sounds = [];

    private GameObjectWithTransform home = null!;

    public bool IsObjectDetached { get; private set; }

    public void DetachObject()
    {
        if (IsObjectDetached)
            return;

        IsObjectDetached = true;
        objectToDetach.SetParent(detachedObjectTargetParent);
        rigidbody.IsKinematic = false;
        rigidbody.HasGravity = true;
        if (startVelocityReference is { } carrier)
            (rigidbody.Velocity, rigidbody.AngularVelocity) = (carrier.Velocity, carrier.AngularVelocity);
        // Only the direction to the target counts: whether it is 0.1 or 2 units away, the impulse
        // has the strength `forceStrength`. Without a target the piece gets no push.
        if (forceTargetDirection is { } target)
            rigidbody.Push((target.Position - objectToDetach.Transform.Position).Normalized * forceStrength, PushKind.Impulse);
        objectColliders.ForEach(static collider => collider.Enabled = true);
        audioEmiter?.Play(sounds);
    }

    public void ResetObject()
    {
        // There is no check for being detached, so this also fixes a piece that never left, making
        // its body kinematic and switching its colliders off.
        IsObjectDetached = false;
        rigidbody.IsKinematic = true;
        objectColliders.ForEach(static collider => collider.Enabled = false);
        objectToDetach.SetParent(home.SceneObject, keepWorldPose: false);
        objectToDetach.Transform.LocalPosition = home.LocalPosition;
        objectToDetach.Transform.LocalRotation = Quaternion.FromEuler(home.LocalEulerAngles);
    }

    public void OnInputPerformed() => DetachObject();

    public void OnInteractionReset(bool shouldResetVisuals)
    {
        if (shouldResetVisuals)
            ResetObject();
    }

    protected override void OnCreate()
    {
        var place = objectToDetach.Transform;
        home = new GameObjectWithTransform(objectToDetach.Parent!, place.LocalPosition, place.LocalRotation.Euler);
    }

    protected override void OnDestroy()
    {
        // Out in the world nothing else would clear it away.
        if (IsObjectDetached)
            objectToDetach.OrNull()?.Destroy();
    }
}
