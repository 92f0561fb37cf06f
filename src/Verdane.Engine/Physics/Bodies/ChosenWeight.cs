namespace Verdane.Engine.Physics;

/// <summary>What was set of how a body weighs. The rest is null, and follows its colliders and mass.</summary>
public readonly record struct ChosenWeight(Vector3? CenterOfMass, Vector3? Inertia, Quaternion InertiaRotation);
