/*
 * Equips an enemy with a log in its right hand and an attack that has both a normal reach and a
 * charge. Arm hangs the log on the hand, builds three strikers that start disabled, and lets clip
 * events drive the hits, the end of the charge and the strikers.
 */
namespace Verdane.Content.Templates;

/// <summary>The prisoner's log and the charge that goes with it.</summary>
internal static class PrisonerCharge
{
    /// <summary>
    /// Slows by the fraction 0.3 for 2 seconds. One instance serves every prisoner, so it must not
    /// be changed for a single one.
    /// </summary>
    private static readonly BuffData Slow = new()
    {
        AssetName = "PrisonerSlow",
        type = BuffType.SlowPercent,
        affectValue = 0.3f,
        affectTime = 2,
        isCumulative = false,
    };

    public static void Arm(EnemyAssembly enemy)
    {
        var sockets = enemy.Body.Figure.Sockets;
        var log = sockets[FigureSockets.RightHand].Object.Child("Log");
        log.Add(ZombieGear.Log);
        var attack = enemy.Arm(new PrisonerAttack
        {
            agentController = enemy.Body.Controller,
            leftHand = Striker(sockets[FigureSockets.LeftHand].Object, Vector3.Zero),
            rightHand = Striker(sockets[FigureSockets.RightHand].Object, Vector3.Zero),
            giantLog = Striker(log, Vector3.Up * 0.8f),
            slowDebuff = Slow,
            specialAttackRange = 9,
            specialAttackSpeed = enemy.Kind.RunSpeed,
            normalAttackRange = enemy.Kind.Reach,
            runningAttackCooldown = 8,
            longestCharge = 2.2f,
        });
        enemy.Body.Events.On(ClipEvents.AttackHit, attack.OnHitEvent);
        enemy.Body.Events.On(ClipEvents.StopSpecialAttack, attack.StopSpecialAttack);
        // One event serves both ways: an argument of 0 switches the hitboxes off, and any other
        // value switches them on.
        enemy.Body.Events.On(ClipEvents.ActivateHitbox, swing => attack.ActivateHitbox(swing.Argument != 0));
        EnemyExtras.AddSlam(enemy);
    }

    /// <summary>While it swings, these knock loose things about.</summary>
    private static Collider Striker(SceneObject limb, Vector3 centre) =>
        limb.Child("Striker").OnLayer(LayerType.HitBox).Add(new SphereCollider { Radius = 0.2f, Center = centre, Enabled = false });
}
