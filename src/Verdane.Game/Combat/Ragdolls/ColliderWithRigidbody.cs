namespace Verdane.Game.Combat;

/// <summary>One limb of a ragdoll.</summary>
public sealed record ColliderWithRigidbody(Body Rigidbody, Collider Collider);
