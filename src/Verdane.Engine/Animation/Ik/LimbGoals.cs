namespace Verdane.Engine.Animation;

/// <summary>The goals of a humanoid's four limbs for one IK pass.</summary>
public sealed class LimbGoals
{
    public LimbGoal LeftHand { get; } = new();

    public LimbGoal RightHand { get; } = new();

    public LimbGoal LeftFoot { get; } = new();

    public LimbGoal RightFoot { get; } = new();
}
