namespace Verdane.Development;

/// <summary>Crashes the game after some clicks, to see what becomes of the report.</summary>
public sealed class AppKillDevButton : Component
{
    [Wired] internal Label counter;
    internal int clicksToKill = 5;

    private int click;

    public void ClickButton()
    {
        ShowClicks(click - 1);
        if (click < 1)
            new Thread(static () => throw new InvalidOperationException("A developer had the game crash.")).Start();
    }

    protected override void OnEnable() => ShowClicks(clicksToKill);

    private void ShowClicks(int left)
    {
        click = left;
        counter.Text = $"{left}";
    }
}
