/*
 * Turns a request to kick into a lasting force that later physics steps apply until it has faded.
 * Recoil only sets a flag and restarts the timers; OnPhysicsStep then adds the kick, caps the sum,
 * eases it and applies it, in that order. These steps share currentForce, which holds a twist
 * about the gun's up axis, an upward push or twist, and a push back. The gun sets HandRigidBody
 * and TwoHanded as grips change, and they help choose the driven body and the settings.
 */
namespace Verdane.Game.Pellam;

/// <summary>Kicks the gun or the hand that holds it, pushes on for a moment, and eases off.</summary>
public class PLMRecoil : Component
{
    private Vector3 currentForce;
    private float sinceKick;
    private float recovering;
    private bool isKickDue;

    public PLMRecoilSettings? Settings { get; set; }

    public UpRecoilType UpRecoilType { get; set; }

    /// <summary>Where an upward push acts, along its up axis.</summary>
    public Transform? UpRecoil { get; set; }

    /// <summary>Where the push backwards acts, along its forward axis.</summary>
    public Transform? BackRecoil { get; set; }

    public bool TorqueAxisReversed { get; set; }

    /// <summary>The lasting push: sideways, up and back.</summary>
    public Vector3 CurrentForce => currentForce;

    public Body? HandRigidBody { get; set; }

    public Body? GunRigidBody { get; private set; }

    public bool TwoHanded { get; set; }

    private Body? DrivenBody => (UpRecoilType == UpRecoilType.TorqueHand ? HandRigidBody : GunRigidBody).OrNull();

    private Vector3 UpAxis => Transform.Right * (TorqueAxisReversed ? -1 : 1);

    public void Recoil()
    {
        // Several calls before the next physics step make one kick, since only a flag is kept.
        isKickDue = true;
        sinceKick = recovering = 0;
    }

    protected override void OnStart() => GunRigidBody = Get<Body>();

    protected override void OnPhysicsStep()
    {
        sinceKick += Time.Delta;
        // Without a body or settings a due kick waits, as the flag is cleared only at the end of a
        // full step.
        if (DrivenBody is not { } body || Settings is null)
            return;

        if (isKickDue)
            Kick(body, Settings);
        // Capping after the kick keeps quick shots from piling up force; the impulses are already
        // spent and stay uncapped.
        if (Settings.LimitRecoilForce)
            LimitForce(Settings);
        Recover(Settings);
        Push(body, currentForce.Y, currentForce.Z, PushKind.Force);
        body.Twist(Transform.Up * currentForce.X);
        isKickDue = false;
    }

    private void Kick(Body body, PLMRecoilSettings settings)
    {
        var (up, back) = TwoHanded && settings.UseTwoHandRecoilForce
            ? (settings.TwoHandUpForce, settings.TwoHandBackwardsForce)
            : (settings.UpForce, settings.BackwardsForce);
        if (settings.ImpulseForce)
        {
            // The impulse acts at once. Divided by the step it becomes the force that does as much
            // in one step: 2 at a step of 0.02 gives 100.
            Push(body, up, back, PushKind.Impulse);
            (up, back) = (up / Time.Delta, back / Time.Delta);
        }

        currentForce += new Vector3(0, up, back);
        if (!settings.RandomSideToSideRecoil)
            return;
        var (least, most) = TwoHanded
            ? (settings.TwoHandSideToSideMin, settings.TwoHandSideToSideMax)
            : (settings.SideToSideMin, settings.SideToSideMax);
        body.Twist(Transform.Up * Rng.Range(least, most), PushKind.Impulse);
        currentForce.X += Rng.Range(least, most) / Time.Delta;
    }

    private void LimitForce(PLMRecoilSettings settings)
    {
        var side = TwoHanded && settings.UseTwoHandMaxSideForce ? settings.TwoHandMaxSideForce : settings.MaxSideForce;
        var up = TwoHanded && settings.UseTwoHandMaxUpforce ? settings.TwoHandMaxUpForce : settings.MaxUpForce;
        currentForce = new Vector3(
            Scalar.Clamp(currentForce.X, -side, side), Scalar.Clamp(currentForce.Y, 0, up), Scalar.Clamp(currentForce.Z, 0, settings.MaxBackForce));
    }

    private void Recover(PLMRecoilSettings settings)
    {
        if (sinceKick <= (TwoHanded ? settings.TwoHandedRecoveryDelay : settings.RecoveryDelay))
            return;
        recovering += Time.Delta;
        // Each step scales what the last one left: with a recovery time of 0.1 and steps of 0.02,
        // factors of 0.8, 0.6 and 0.4 leave 0.8, 0.48 and 0.192.
        currentForce *= 1 - Scalar.Share(0, TwoHanded ? settings.TwoHandedRecoveryTime : settings.RecoveryTime, recovering);
    }

    private void Push(Body body, float up, float back, PushKind kind)
    {
        // Both torque types twist about the side axis and need no UpRecoil transform.
        if (UpRecoilType != UpRecoilType.UpRecoil)
            body.Twist(UpAxis * up, kind);
        else if (UpRecoil.Exists())
            body.PushAt(UpRecoil.Up * up, UpRecoil.Position, kind);
        if (BackRecoil.Exists())
            body.PushAt(BackRecoil.Forward * back, BackRecoil.Position, kind);
    }
}
