namespace Verdane.Engine.Animation;

/// <summary>A component that takes over root motion from the <see cref="MotionPlayer"/> on its object.</summary>
public interface IRootMotionHandler
{
    /// <summary>Called every frame. <see cref="MotionPlayer.MoveBy"/> does what would have happened without a handler.</summary>
    void OnRootMotion(in RootStep step);
}
