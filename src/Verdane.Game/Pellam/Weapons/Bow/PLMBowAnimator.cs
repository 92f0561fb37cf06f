namespace Verdane.Game.Pellam;

/// <summary>Bends the model of a bow as it is drawn.</summary>
public class PLMBowAnimator : Component
{
    private PLMPhysicsBow bow = null!;

    public MotionPlayer? Animator { get; set; }

    protected override void OnStart() => bow = Require<PLMPhysicsBow>();

    protected override void OnFrame()
    {
        if (!Animator.Exists())
            return;
        Animator.Enabled = true;
        Animator.Seek(bow.Tension);
    }
}
