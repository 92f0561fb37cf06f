namespace Verdane.Game.Items;

/// <summary>Reports the impacts of a body that are hard enough to matter.</summary>
public sealed class CollisionForceActionController : Component
{
    [Wired] internal Body rigidbody;

    /// <summary>A speed along the contact's normal.</summary>
    internal float requiredForce;

    internal LayerMask layersToIgnore;

    private Vector3 previousRigidbodyDirection;

    /// <summary>The point of contact, and the direction in which the body was moving.</summary>
    public event Action<Vector3, Vector3>? CollidedAppropriately;

    protected override void OnPhysicsStep() => previousRigidbodyDirection = rigidbody.Velocity.Normalized;

    protected override void OnContactEnter(in Contact contact)
    {
        if (!layersToIgnore.Contains(contact.Other.Object.Layer)
            && requiredForce < MathF.Abs(Vector3.Dot(contact.Normal, contact.RelativeVelocity)))
        {
            CollidedAppropriately?.Invoke(contact.Point, previousRigidbodyDirection);
        }
    }
}
