namespace Verdane.Game.UI;

/// <summary>Shows a random tip, never the same one twice running.</summary>
public sealed class TipsController : Component
{
    private const float MinSizeDeltaY = 50;
    private const float BackgroundVerticalOffsetCoefficient = 1.5f;

    [Wired] internal Label tipText;
    internal UiRect? backgroundRect;
    internal List<string> tipsKeyContainter = [];

    private string lastTipKey = "";

    public bool WasTipSet => lastTipKey.Length > 0;

    public void SetRandomTip()
    {
        tipText.Text = GetRandomTip();
        backgroundRect?.Height = MathF.Max(tipText.PreferredHeight, MinSizeDeltaY) * BackgroundVerticalOffsetCoefficient;
    }

    private string GetRandomTip()
    {
        var others = tipsKeyContainter.FindAll(key => key != lastTipKey);
        lastTipKey = Rng.Pick(others.Count > 0 ? others : tipsKeyContainter);
        return LocalizationController.Text(lastTipKey);
    }
}
