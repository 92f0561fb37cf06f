/*
 * Moves the leaf by slide when the barrier gives way, over four seconds if the game is ready and
 * at once if not. The obstacle is switched off only when the leaf has arrived, so it still holds
 * enemies back during the slide.
 */
namespace Verdane.Game.World;

/// <summary>A gate that slides aside.</summary>
public sealed class StoryGate : StoryBarrier
{
    private const float SecondsToOpen = 4;

    [Wired] internal Transform leaf;
    [Wired] internal SoundSource motor;
    internal Vector3 slide;

    protected override void GiveWay()
    {
        if (GameManager.Instance.IsGameReady)
        {
            StartRoutine(SlideOpen());
            return;
        }

        leaf.LocalPosition += slide;
        obstacle.Enabled = false;
    }

    private IEnumerator<Wait> SlideOpen()
    {
        motor.Play();
        var shut = leaf.LocalPosition;
        for (float elapsed = 0; elapsed < SecondsToOpen; elapsed += Time.Delta)
        {
            leaf.LocalPosition = shut + slide * Scalar.Smooth(0, SecondsToOpen, elapsed);
            yield return Wait.Frame;
        }

        // The last pass of the loop falls short of four seconds, so the end position is set here.
        leaf.LocalPosition = shut + slide;
        obstacle.Enabled = false;
        motor.Stop();
    }
}
