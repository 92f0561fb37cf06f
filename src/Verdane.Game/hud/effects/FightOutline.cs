/*
 * Adds an outline to the local player's model on follow and destroys it on unfollow. In between,
 * its width moves towards full during a fight and towards 0 otherwise.
 */
namespace Verdane.Game.Hud;

/// <summary>Traces the local player through the bodies that crowd round them.</summary>
public sealed class FightOutline : LocalPlayerFollower
{
    private const float Width = 3;
    private const float FadeSeconds = 0.3f;

    internal Color color = Color.White;

    private Outline? outline;

    protected override void Follow(PlayerController player) =>
        outline = player.ModelData.Object.Add(new Outline { Enabled = false, Width = 0, Color = color });

    protected override void Unfollow(PlayerController player)
    {
        outline.OrNull()?.DestroyComponentNow();
        outline = null;
    }

    protected override void OnFrame()
    {
        if (!outline.Exists())
            return;

        // The full width takes 0.3 seconds: a frame of 0.03 s moves it by 3 * 0.03 / 0.3 = 0.3.
        outline.Width = Scalar.Approach(outline.Width, CloseQuarters.IsFighting ? Width : 0, Width * Time.Delta / FadeSeconds);
        outline.Enabled = outline.Width > 0;
    }
}
