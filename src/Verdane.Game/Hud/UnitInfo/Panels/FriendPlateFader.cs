namespace Verdane.Game.Hud;

/// <summary>A friend who stands before the player would hide them behind a name plate, so it turns faint there.</summary>
public sealed class FriendPlateFader : Component
{
    private const float FadeSeconds = 0.2f;
    private const float Faint = 0.2f;

    /// <summary>From the feet up, what of the player must stay in sight.</summary>
    private static readonly float[] Heights = [0.5f, 1, 1.5f];

    [Wired] internal UiGroup plate;

    /// <summary>Whether the mark lies over the name, so that neither can be read.</summary>
    public bool IsUnder(UiRect mark)
    {
        var name = UiRect.Of(plate.Object);
        return name.DrawnAlpha > Faint && name.ScreenArea.Overlaps(mark.ScreenArea);
    }

    protected override void OnFrame() =>
        plate.Alpha = Scalar.Approach(plate.Alpha, IsOverPlayer() ? Faint : 1, Time.Delta / FadeSeconds);

    private bool IsOverPlayer()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player || Camera.Main is not { } camera)
            return false;

        var (rect, feet) = (UiRect.Of(plate.Object), player.MovementTransformRoot.Position);
        foreach (var height in Heights)
        {
            // Whoever looks out of the figure's own eyes has it right at the camera, or behind it.
            if (camera.ToScreen(feet + Vector3.Up * height) is { Z: > 1 } point && rect.Contains(point.XY))
                return true;
        }

        return false;
    }
}
