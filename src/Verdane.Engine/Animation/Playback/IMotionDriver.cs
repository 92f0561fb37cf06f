namespace Verdane.Engine.Animation;

/// <summary>A component that sets parameters, and says which, so that they can be checked against the graphs it is used with.</summary>
public interface IMotionDriver
{
    IEnumerable<MotionParameter> DrivenParameters { get; }
}
