/*
 * Holds the typed keys by which animator code addresses the parameters of the body's animation
 * graph. Float, int and bool keys are set with a value, while Shot is fired without one. The
 * strings are what ties a key to the graph, so a renamed graph parameter needs the same change
 * here.
 */
namespace Verdane.Game.Player;

/// <summary>The parameters of the over-the-shoulder body's animator.</summary>
public static class BodyParameters
{
    public static readonly FloatParameter MoveMagnitude = new("MoveMagnitude");
    public static readonly FloatParameter MoveAngle = new("MoveAngle");
    public static readonly FloatParameter SpeedPercentage = new("SpeedPercentage");
    public static readonly FloatParameter StopDir = new("StopDir");
    public static readonly FloatParameter HorAimAngle = new("HorAimAngle");
    public static readonly FloatParameter VerAimAngle = new("VerAimAngle");
    /// <summary>
    /// PlayerAnimatorController writes AimOffsetHorizontal here in MovementChange but HorAimAngle
    /// in SetAnimatorParameters, so the last of the two to run decides.
    /// </summary>
    public static readonly FloatParameter RotationY = new("RotationY");
    public static readonly FloatParameter ReloadSpeedMultiplier = new("ReloadSpeedMultiplier");
    public static readonly IntParameter ItemType = new("ItemType");
    public static readonly IntParameter ItemAction = new("ItemAction");
    public static readonly BoolParameter IsSprinting = new("IsSprinting");
    public static readonly BoolParameter IsZoom = new("IsZoom");
    public static readonly BoolParameter IsDead = new("IsDead");
    public static readonly BoolParameter Grounded = new("Grounded");
    public static readonly BoolParameter CampfireRest = new("CampfireRest");
    public static readonly TriggerParameter Shot = new("Shot");
}
