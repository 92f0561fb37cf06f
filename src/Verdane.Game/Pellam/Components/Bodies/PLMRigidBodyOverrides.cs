/*
 * Writes a centre of mass, an inertia tensor, the tensor's rotation and a top angular speed to a
 * body, each only if its switch is on. Enabling the component puts the first write off to the next
 * update, and LiveUpdate repeats it in each physics step. Turning a switch off only ends the
 * writing; the body keeps the last value.
 */
namespace Verdane.Game.Pellam;

/// <summary>Weighs a body otherwise than its colliders would.</summary>
public class PLMRigidBodyOverrides : Component
{
    public bool OverrideCOM { get; set; }

    public bool OverrideRotation { get; set; }

    public bool OverrideTensor { get; set; }

    public bool OverrideAngularSpeed { get; set; }

    public Vector3 CenterOfMass { get; set; }

    /// <summary>Euler degrees.</summary>
    public Vector3 InertiaTensorRotation { get; set; }

    public Vector3 InertiaTensor { get; set; }

    public float MaxAngularVelocity { get; set; }

    /// <summary>Whether they are applied again in every physics step.</summary>
    public bool LiveUpdate { get; set; }

    public Body? Rigidbody { get; set; }

    public void ApplyOverrides()
    {
        // The call is put off from OnEnable, so the body may be gone by now.
        if (!Rigidbody.Exists())
            return;
        if (OverrideCOM)
            Rigidbody.CenterOfMass = CenterOfMass;
        if (OverrideTensor)
            Rigidbody.Inertia = InertiaTensor;
        if (OverrideRotation)
            Rigidbody.InertiaRotation = Quaternion.FromEuler(InertiaTensorRotation);
        if (OverrideAngularSpeed)
            Rigidbody.MaxAngularSpeed = MaxAngularVelocity;
    }

    protected override void OnCreate() => Rigidbody ??= Get<Body>();

    protected override void OnEnable() => this.ExecuteNextUpdate(ApplyOverrides);

    protected override void OnPhysicsStep()
    {
        if (LiveUpdate)
            ApplyOverrides();
    }
}
