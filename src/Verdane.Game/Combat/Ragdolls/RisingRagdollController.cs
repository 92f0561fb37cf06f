namespace Verdane.Game.Combat;

/// <summary>The ragdoll of somebody who gets up again from where they lie.</summary>
public abstract class RisingRagdollController : RagdollController
{
    /// <summary>How long the body takes from the way it lies to the way in which it gets up.</summary>
    private const float TurningSeconds = 0.35f;

    private Vector3[] restPositions = [];
    private Quaternion[] fallen = [];
    private Vector3 fallenPelvis;
    private float turnsUntil;

    protected bool IsRising => Time.Now < turnsUntil;

    /// <summary>Clips only turn most bones, so what the fall has pulled apart is put back here.</summary>
    protected void StandUp()
    {
        fallen = [.. ragdollColliders.Select(limb => limb.Rigidbody.Transform.LocalRotation)];
        fallenPelvis = pelvis.LocalPosition;
        turnsUntil = Time.Now + TurningSeconds;
        SetRagdollActive(false);
        for (var index = 0; index < restPositions.Length; index++)
            ragdollColliders[index].Rigidbody.Transform.LocalPosition = restPositions[index];
    }

    protected override Vector3? DirectionFrom(Transform? attacker) =>
        attacker is null ? null : Transform.Position - attacker.Position with { Y = konckBackRigidbody.Position.Y };

    protected override void OnCreate() => restPositions = [.. ragdollColliders.Select(limb => limb.Rigidbody.Transform.LocalPosition)];

    protected override void OnLateFrame()
    {
        if (!IsRising)
            return;
        var share = (turnsUntil - Time.Now) / TurningSeconds;
        pelvis.LocalPosition = Vector3.Lerp(pelvis.LocalPosition, fallenPelvis, share);
        for (var index = 0; index < fallen.Length; index++)
        {
            var limb = ragdollColliders[index].Rigidbody.Transform;
            limb.LocalRotation = Quaternion.Mix(limb.LocalRotation, fallen[index], share);
        }
    }
}
