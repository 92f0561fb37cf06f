namespace Verdane.Game.UI;

/// <summary>Pulses an icon's colour and the glow behind it.</summary>
public sealed class GlowingIconEffect : Component
{
    [Wired] internal Image iconImage;
    [Wired] internal UiRect glowImage;

    /// <summary>The seconds that a swell takes, and also how far it swells.</summary>
    internal float glowSpeed = 1;

    internal float glowOffset = 0.25f;
    internal Color targetColor = Color.White;

    private Color initialColor;

    protected override void OnStart() => initialColor = iconImage.Color;

    protected override void OnFrame()
    {
        var pulse = Scalar.Bounce(Time.Now, glowSpeed);
        glowImage.Transform.LocalScale = new Vector3((glowOffset + pulse) / 2);
        iconImage.Color = Color.Mix(initialColor, targetColor, Scalar.Clamp01(pulse));
    }
}
