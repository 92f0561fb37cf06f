using static Verdane.Game.Player.BodyParameters;

namespace Verdane.Game.TopDown;

/// <summary>The parameters that only the top-down player's motion graphs have.</summary>
public static class TopDownMotion
{
    public static readonly IntParameter WeaponType = new("WeaponType");
    public static readonly IntParameter AnimationUseType = new("AnimationUseType");
    public static readonly IntParameter Fish = new("Fish");
    public static readonly BoolParameter Baking = new("Baking");
    public static readonly BoolParameter SitDown = new("SitDown");
    public static readonly TriggerParameter ChangeItem = new("ChangeItem");
    public static readonly TriggerParameter Throw = new("Throw");

    /// <summary>What a graph must have. <see cref="RotationY"/> is only for clips whose twist needs making up for.</summary>
    public static readonly IReadOnlyList<MotionParameter> All =
    [
        MoveMagnitude, MoveAngle, SpeedPercentage, BodyParameters.ItemType, BodyParameters.ItemAction, WeaponType, AnimationUseType, Fish,
        IsZoom, IsDead, IsSprinting, Baking, SitDown, ChangeItem, Shot, Throw, GetUp,
    ];
}
