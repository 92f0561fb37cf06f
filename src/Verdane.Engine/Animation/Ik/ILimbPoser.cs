namespace Verdane.Engine.Animation;

/// <summary>A component that places hands and feet after the <see cref="MotionPlayer"/> on its object has posed them.</summary>
public interface ILimbPoser
{
    void OnPoseLimbs(LimbGoals goals);
}
