/*
 * Turns a hit into a short bend of the chain of bones that belongs to the struck hit box.
 * CreateImpact filters the hit and asks the chain for a deflected pose, StartIk places the target
 * and puts the rig into the stack, and the physics step drives the rig's weight until impactTime
 * has passed. The list of active entries holds one entry for a bone, and StopIk is what takes it
 * out together with its rig.
 */
namespace Verdane.Game.Player;

/// <summary>Bends a character's bones away from the local player's hits.</summary>
public sealed class HitImpactBonesController : Component
{
    [Wired] internal Health health;
    [Wired] internal RigBuilderController rigBuilderController;

    /// <summary>The rig's weight over the seconds since the hit.</summary>
    [Wired] internal Curve animationCurve;

    internal float minStrength = 0.45f;
    internal float maxStrength = 0.95f;

    /// <summary>The share of the maximum health at and below which a hit has its least effect.</summary>
    internal float minDamagePercentageClamp = 0.2f;

    internal float impactTime = 2;
    internal List<IkImpactForBone> ikImpactForBones = [];

    private readonly List<ActiveIkData> currentlyActiveIks = [];

    public List<IkImpactForBone> IkImpactForBones => ikImpactForBones;

    /// <summary>
    /// With the defaults, 60 damage out of 100 lies halfway between 0.2 and 1, which gives 0.7,
    /// halfway between 0.45 and 0.95.
    /// </summary>
    public float StrengthOf(int damage) =>
        Scalar.Mix(minStrength, maxStrength, Scalar.Share(minDamagePercentageClamp, 1, (float)damage / health.MaxHp));

    public void CreateImpact(DamageInfo damageInfo)
    {
        if (!damageInfo.IsFromLocalPlayer || !damageInfo.damageType.IsBasicDamage())
            return;
        if (damageInfo.collider?.Get<HitImpactBone>() is not { } bone)
            return;

        var chain = ikImpactForBones.Find(candidate => candidate.humanBodyBone == bone.humanBodyBone);
        // No matching chain, or a push that the chain cannot follow, leaves the character as it
        // is.
        if (chain?.Deflect(damageInfo.direction.GetValueOrDefault(), StrengthOf(damageInfo.damage)) is { } target)
            StartIk(chain, target.Position, target.Rotation);
    }

    public void StartIk(IkImpactForBone chain, Vector3 ikTargetPosition, Quaternion ikTargetRotation)
    {
        chain.chainIKConstraint.Target?.Pose = new Pose(ikTargetPosition, ikTargetRotation);
        // A second hit on a bending bone moves the target and restarts the clock, without a second
        // entry.
        if (currentlyActiveIks.Find(active => active.IkImpactForBone.humanBodyBone == chain.humanBodyBone) is { } running)
        {
            running.PassedTime = 0;
            return;
        }

        currentlyActiveIks.Add(new ActiveIkData(chain));
        // The controller may refuse the rig when its limits are reached; the entry still runs out
        // its time.
        ActivateRigInRigbuilder(chain.rig, true);
    }

    public void ActivateRigInRigbuilder(Rig rig, bool activate) =>
        rigBuilderController.ActivateRigInRigbuilder(rig, activate);

    protected override void OnCreate()
    {
        foreach (var chain in ikImpactForBones)
        {
            ActivateRigInRigbuilder(chain.rig, false);
            // Beside the root instead of below it, the target is not carried along by the chain
            // that it steers.
            chain.chainIKConstraint.Target?.Object.SetParent(chain.chainIKConstraint.Root.Object.Parent);
        }
    }

    protected override void OnPhysicsStep()
    {
        // Runs backwards because StopIk removes entries from the list.
        for (var i = currentlyActiveIks.Count - 1; i >= 0; i--)
        {
            var active = currentlyActiveIks[i];
            active.PassedTime += Time.Delta;
            // The curve is read in seconds, so a shorter impactTime cuts it off and does not
            // squeeze it.
            active.IkImpactForBone.rig.Weight = animationCurve.Evaluate(active.PassedTime);
            if (active.PassedTime >= impactTime)
                StopIk(active);
        }
    }

    /// <summary>
    /// Takes the rigs out at once, which also frees this character's place among the active stacks.
    /// </summary>
    protected override void OnDisable()
    {
        while (currentlyActiveIks.Count > 0)
            StopIk(currentlyActiveIks[0]);
    }

    private void StopIk(ActiveIkData active)
    {
        currentlyActiveIks.Remove(active);
        ActivateRigInRigbuilder(active.IkImpactForBone.rig, false);
    }

    private sealed class ActiveIkData(IkImpactForBone chain)
    {
        public IkImpactForBone IkImpactForBone => chain;

        public float PassedTime { get; set; }
    }
}
