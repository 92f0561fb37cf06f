namespace Verdane.Game.TopDown;

/// <summary>Bends the bow as far as it is drawn.</summary>
public sealed class TopDownBowAnimatorController : Component
{
    [Wired] internal MotionPlayer animator;
    [Wired] internal TopDownBowController bowController;

    protected override void OnCreate() => bowController.OnPullForceChange += Bend;

    private void Bend(float force) => animator.Seek(force);
}
