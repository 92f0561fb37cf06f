/*
 * Holds the typed keys by which code such as BodyAnimator addresses the animator, so that a
 * parameter's name and type are written down once. Float, int and bool parameters are set to a
 * value, while triggers are fired.
 */
namespace Verdane.Game.Player;

/// <summary>The parameters of the graphs that a player's body plays.</summary>
public static class BodyParameters
{
    /// <summary>
    /// The string is separate from the field's name: renaming the field in code leaves it alone,
    /// but changing the string addresses another parameter.
    /// </summary>
    public static readonly FloatParameter MoveMagnitude = new("MoveMagnitude");
    public static readonly FloatParameter MoveAngle = new("MoveAngle");
    public static readonly FloatParameter SpeedPercentage = new("SpeedPercentage", 1);
    public static readonly FloatParameter StopDir = new("StopDir");
    public static readonly FloatParameter HorAimAngle = new("HorAimAngle");
    public static readonly FloatParameter VerAimAngle = new("VerAimAngle");
    public static readonly FloatParameter RotationY = new("RotationY");
    public static readonly FloatParameter ReloadSpeedMultiplier = new("ReloadSpeedMultiplier");
    public static readonly IntParameter ItemType = new("ItemType");
    public static readonly IntParameter ItemAction = new("ItemAction");
    public static readonly BoolParameter IsSprinting = new("IsSprinting");
    public static readonly BoolParameter IsZoom = new("IsZoom");
    public static readonly BoolParameter IsDead = new("IsDead");
    public static readonly BoolParameter Grounded = new("Grounded");
    public static readonly BoolParameter CampfireRest = new("CampfireRest");
    /// <summary>
    /// Triggers mark a moment and have no field in PlayerAnimationsData. SetRespawn, for one, fires
    /// GetUp itself.
    /// </summary>
    public static readonly TriggerParameter Shot = new("Shot");
    public static readonly TriggerParameter GetUp = new("GetUp");
}
