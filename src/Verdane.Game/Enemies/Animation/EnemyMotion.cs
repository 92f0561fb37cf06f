/*
 * Gives enemy code and motion graphs one list of parameter names, the Rise state's name, and the
 * counts from which float codes are worked out. NPCAnimator writes most of these parameters and
 * reads some of them back. The strings must match the graphs letter for letter, odd spellings
 * included, so a name can only be changed in both places at once.
 */
namespace Verdane.Game.Enemies;

/// <summary>The parameters and state names that enemies' code and their motion graphs share.</summary>
public static class EnemyMotion
{
    public const string RiseState = "Rise";
    /// <summary>
    /// NPCAnimator spreads this many gaits evenly over 0 to 1, so six of them lie 0.2 apart.
    /// </summary>
    public const int MovementAnimationTypeCount = 6;
    public const int AttackAnimationsCount = 5;
    /// <summary>
    /// Eleven actions make IdleActionStep 1 / 10 = 0.1, so action 3 is sent as 0.3 and action 10 as
    /// 1. Changing the count shifts the code of each action but the first.
    /// </summary>
    public const int CustomIdleActionsCount = 11;
    public const int ShootingAttackID = 5;

    /// <summary>Idle actions are told apart by a float, this much apart.</summary>
    public const float IdleActionStep = 1f / (CustomIdleActionsCount - 1);
    /// <summary>
    /// Lies well outside the 0 to 1 that real actions use, because action 0 is itself sent as 0.
    /// </summary>
    public const float NoIdleAction = -10;

    public static readonly BoolParameter IsMoving = new("isMoving");
    public static readonly BoolParameter IsChasing = new("isChasing");
    public static readonly BoolParameter IsRunning = new("isRunning");
    public static readonly BoolParameter IsSteppingBack = new("isSteppingBack");
    public static readonly BoolParameter IsRepositioning = new("isRepositioning");
    public static readonly FloatParameter AggressiveIdle = new("aggressiveIdle");
    public static readonly FloatParameter MovementAnimationType = new("movementAnimationType");
    public static readonly FloatParameter VelocityX = new("VelocityX");
    public static readonly FloatParameter VelocityZ = new("VelocityZ");
    public static readonly FloatParameter WalkSpeed = new("WalkSpeedMultiplier", 1);
    public static readonly FloatParameter ChaseSpeed = new("ChaseSpeedMultiplier", 1);
    public static readonly FloatParameter RunSpeed = new("RunSpeedMultiplier", 1);
    public static readonly TriggerParameter Alarm = new("alarm");
    public static readonly FloatParameter CustomIdleAction = new("customIdleAction", NoIdleAction);
    /// <summary>
    /// Keeps the code of the last action after CustomIdleAction has gone back to NoIdleAction.
    /// </summary>
    public static readonly FloatParameter PreviousIdleAction = new("customIdleActionPrev");
    public static readonly BoolParameter IdleActionHasStart = new("customIdleActionHasStart");
    public static readonly BoolParameter IdleActionHasEnd = new("customIdleActionHasEnd");
    public static readonly TriggerParameter Attack = new("attack");
    public static readonly FloatParameter AttackSpeed = new("AttackSpeedMutliplier", 1);
    public static readonly IntParameter AttackType = new("attackType");
    public static readonly TriggerParameter StopAttacking = new("StopAttackingImmediately");
    public static readonly TriggerParameter Hit = new("hit");
    public static readonly IntParameter HitType = new("hitType");
    public static readonly TriggerParameter Death = new("death");
    public static readonly IntParameter DeathType = new("deathType");
    public static readonly TriggerParameter Respawn = new("respawn");
    public static readonly BoolParameter HasRespawn = new("hasRespawn");
    public static readonly FloatParameter RespawnSpeed = new("RespawnSpeedMultiplier", 1);
    public static readonly TriggerParameter RunJump = new("runJump");
    public static readonly IntParameter TalkingId = new("talkingID");

    /// <summary>The trigger of what is done at a point of interest.</summary>
    public static TriggerParameter TriggerOf(POIActions action) => new(action.ToString());
}
