/*
 * Supplies the label, timing and scatter that ValuePopup uses to animate a value on a canvas. Its
 * own Setup takes a localization key and a colour, whereas the inherited one shows the given text
 * in the label's first colour.
 */
namespace Verdane.Game.Hud;

/// <summary>A floating value measured in its canvas's units.</summary>
public sealed class UIValuePopupUnitInfo : ValuePopup
{
    [Wired] internal Label damageText;
    internal float minSizeScale = 0.5f;
    internal float maxSizeScale = 1.4f;
    internal float popupRiseSpeed = 0.2f;
    internal float popupLifetime = 2;
    internal float xDelta;
    internal float yDelta;

    protected override Label Label => damageText;
    protected override float Lifetime => popupLifetime;
    protected override float RiseSpeed => popupRiseSpeed;

    public void Setup(string textKey, Color color, Action? done) => InitEffect(LocalizationController.Text(textKey), color, done);

    protected override void Scatter(Transform label)
    {
        // One factor serves both axes, so the text changes size without being stretched.
        var scale = Rng.Range(minSizeScale, maxSizeScale);
        label.LocalPosition = new Vector3(Rng.Range(-xDelta, xDelta), Rng.Range(-yDelta, yDelta), 0);
        label.LocalScale = new Vector3(scale, scale, 1);
    }
}
