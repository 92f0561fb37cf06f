namespace Verdane.Game.Social;

/// <summary>The latest lines of a closed chat. Each shows for a while, and the last of them fades with its plate.</summary>
internal sealed class ChatNews(Label text, UiGroup plate)
{
    private const float SecondsShown = 15;
    private const float FadeSeconds = 2;
    private const int MostLines = 4;

    private readonly Queue<(string Line, float FadedAt)> lines = new();
    private float fadedAt;

    /// <summary>Stands still while a window hides the news.</summary>
    private float clock;

    /// <summary>Whether the oldest line has to go. The latest stays, to fade with its plate.</summary>
    private bool IsOutdated => lines.Count > MostLines || lines.Peek().FadedAt < MathF.Min(clock, fadedAt);

    public void Add(string line)
    {
        fadedAt = clock + SecondsShown + FadeSeconds;
        lines.Enqueue((line, fadedAt));
        Show();
    }

    /// <summary>One frame's step.</summary>
    public void Update(bool isHidden)
    {
        if (!HUDManager.IsCovered)
            clock += Time.UnscaledDelta;
        plate.Alpha = isHidden ? 0 : Scalar.Clamp01((fadedAt - clock) / FadeSeconds);
        if (lines.Count > 0 && IsOutdated)
            Show();
    }

    private void Show()
    {
        while (IsOutdated)
            lines.Dequeue();
        text.Text = string.Join('\n', lines.Select(shown => shown.Line));
    }
}
