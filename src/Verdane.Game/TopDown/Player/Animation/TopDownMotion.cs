namespace Verdane.Game.TopDown;

/// <summary>The parameters through which the top-down player drives its motion graphs.</summary>
public static class TopDownMotion
{
    public static readonly FloatParameter MoveMagnitude = new("MoveMagnitude");
    public static readonly FloatParameter MoveAngle = new("MoveAngle");
    public static readonly FloatParameter SpeedPercentage = new("SpeedPercentage", 1);
    public static readonly FloatParameter RotationY = new("RotationY");
    public static readonly IntParameter ItemType = new("ItemType");
    public static readonly IntParameter ItemAction = new("ItemAction");
    public static readonly IntParameter WeaponType = new("WeaponType");
    public static readonly IntParameter AnimationUseType = new("AnimationUseType");
    public static readonly IntParameter Fish = new("Fish");
    public static readonly BoolParameter IsZoom = new("IsZoom");
    public static readonly BoolParameter IsDead = new("IsDead");
    public static readonly BoolParameter IsSprinting = new("IsSprinting");
    public static readonly BoolParameter Baking = new("Baking");
    public static readonly BoolParameter SitDown = new("SitDown");
    public static readonly TriggerParameter ChangeItem = new("ChangeItem");
    public static readonly TriggerParameter Shot = new("Shot");
    public static readonly TriggerParameter Throw = new("Throw");

    /// <summary>What a graph must have. <see cref="RotationY"/> is only for clips whose twist needs making up for.</summary>
    public static readonly IReadOnlyList<MotionParameter> All =
    [
        MoveMagnitude, MoveAngle, SpeedPercentage, ItemType, ItemAction, WeaponType, AnimationUseType, Fish,
        IsZoom, IsDead, IsSprinting, Baking, SitDown, ChangeItem, Shot, Throw,
    ];

    public static void Apply(MotionPlayer animator, in PlayerAnimationsData block)
    {
        animator.Set(MoveMagnitude, block.MoveMagnitude);
        animator.Set(MoveAngle, block.MoveAngle);
        animator.Set(ItemAction, block.ItemAction);
        animator.Set(SpeedPercentage, block.SpeedPercentage);
        animator.Set(ItemType, block.ItemType);
        animator.Set(WeaponType, block.WeaponType);
        animator.Set(IsSprinting, block.IsSprinting);
        animator.Set(AnimationUseType, block.AnimationUseType);
        animator.Set(Baking, block.IsBaking);
        animator.Set(SitDown, block.IsSitting);
        animator.Set(IsDead, block.IsDead);
        animator.Set(Fish, block.FishingState);
        animator.Set(IsZoom, block.IsZoom);
    }
}
