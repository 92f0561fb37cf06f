namespace Verdane.Content.Clips;

/// <summary>The names of the events that clips raise.</summary>
public static class ClipEvents
{
    // Every gait
    public const string StepLeft = "StepLeft";
    public const string StepRight = "StepRight";
    public const string StepBackLeft = "StepBackLeft";
    public const string StepBackRight = "StepBackRight";

    // An enemy's run, and one that drags itself along by its hands
    public const string RunStepLeft = "RunStepLeft";
    public const string RunStepRight = "RunStepRight";
    public const string GraspLeft = "GraspLeft";
    public const string GraspRight = "GraspRight";

    // The player's hands
    public const string WeaponSwap = "WeaponSwap";
    public const string WeaponSwapEnd = "WeaponSwapEnd";
    public const string FinishReload = "WeaponFinishReload";
    public const string StartMeleeAttack = "StartMeleeAttack";
    public const string EndMeleeAttack = "EndMeleeAttack";
    public const string Throw = "OnThrowAnimationEvent";
    public const string StartUseBow = "StartUseBow";
    public const string StartPullBow = "StartPullBow";
    public const string StopPullBow = "StopPullBow";
    public const string HookCast = "FishingRodHookCast";
    public const string HookPullOut = "FishingRodHookPullOut";

    // The player's body
    public const string Respawned = "Respawned";
    public const string CampfireRest = "CampfireRest";
    public const string SitDown = "OnSitDown";
    public const string StandUp = "OnStandUp";
    public const string StartBaking = "StartBaking";
    public const string EndBaking = "EndBaking";
    public const string AttachBakeable = "AttachBakableItem";
    public const string DetachBakeable = "DetachBakeableItem";

    /// <summary>The lobby character begins an action: 0 idle, 1 cooking, 2 skewering.</summary>
    public const string StartAction = "StartAction";

    /// <summary>The lobby character takes up (0) or puts away (1) a prop.</summary>
    public const string LeftHandItem = "LeftHandItemAction";

    /// <inheritdoc cref="LeftHandItem"/>
    public const string RightHandItem = "RightHandItemAction";

    /// <summary>A worker's tool lands. The argument is the chore's place in <see cref="ChoreClips.All"/>, counted from 1.</summary>
    public const string ActionSound = "PlayActionSound";

    /// <summary>An enemy's blow or bite lands.</summary>
    public const string AttackHit = "AttackHit";

    /// <summary>One of the two weaker bites of a double bite lands.</summary>
    public const string DoubleBite = "DoubleBite";

    /// <summary>An enemy lets its projectile go.</summary>
    public const string RangedHit = "RangedHit";

    /// <summary>The prisoner's fists and log become dangerous (1) or harmless (0).</summary>
    public const string ActivateHitbox = "ActivateHitbox";

    public const string StopSpecialAttack = "StopSpecialAttack";
}
