namespace Verdane.Game.Hud;

/// <summary>A friend who stands before the player would hide them behind a name plate, so it turns faint there.</summary>
public sealed class FriendPlateFader : Component
{
    private const float FadeSeconds = 0.2f;
    private const float Faint = 0.2f;

    [Wired] internal UiGroup plate;

    /// <summary>Whether the mark lies over the name, so that neither can be read.</summary>
    public bool IsUnder(UiRect mark)
    {
        var name = UiRect.Of(plate.Object);
        return name.DrawnAlpha > Faint && name.ScreenArea.Overlaps(mark.ScreenArea);
    }

    protected override void OnFrame() =>
        plate.Alpha = Scalar.Approach(plate.Alpha, IsOverPlayer() ? Faint : 1, Time.Delta / FadeSeconds);

    private bool IsOverPlayer() =>
        PlayerIdentity.LocalPlayerInstance is { } player && UiRect.Of(plate.Object).Hides(player.MovementTransformRoot.Position);
}
