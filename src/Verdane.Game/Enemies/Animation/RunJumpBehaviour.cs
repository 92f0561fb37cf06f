/*
 * Gives a runner an even chance to leap when Execute is called, at most once every
 * minTimeBetweenJumps seconds.
 */
namespace Verdane.Game.Enemies;

/// <summary>Lets a runner leap now and then.</summary>
public sealed class RunJumpBehaviour : Component
{
    private const float JumpProbability = 0.5f;

    [Wired] internal NPCAnimator npcAnimator;
    internal float minTimeBetweenJumps = 3;

    private float nextChanceTime;

    public void Execute()
    {
        if (Time.Now < nextChanceTime)
            return;

        // Set before the draw, so a failed chance costs the full wait too.
        nextChanceTime = Time.Now + minTimeBetweenJumps;
        if (Rng.Chance(JumpProbability))
            npcAnimator.RunJump();
    }
}
