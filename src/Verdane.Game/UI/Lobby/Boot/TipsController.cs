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
        var others = tipsKeyContainter.FindAll(key => key != lastTipKey);
        lastTipKey = Rng.Pick(others.Count > 0 ? others : tipsKeyContainter);
        ShowTip();
    }

    /// <summary>A tip stays for the next time, and the language may change in between.</summary>
    protected override void OnEnable()
    {
        if (WasTipSet)
            ShowTip();
    }

    private void ShowTip()
    {
        tipText.Text = LocalizationController.Text(lastTipKey);
        backgroundRect?.Height = MathF.Max(tipText.PreferredHeight, MinSizeDeltaY) * BackgroundVerticalOffsetCoefficient;
    }
}
