namespace Verdane.Game.Hud;

/// <summary>Types a text out, one character at a time, or several where frames take longer than that.</summary>
public sealed class TypewriterEffect : Component
{
    [Wired] internal Label description;
    internal float signDelay = 0.05f;

    public event Action? OnFinish;

    public void StartEffect(string text) => StartTyping(text);

    public void StartTyping(string text)
    {
        StopRoutines();
        StartRoutine(Type(text));
    }

    /// <summary>A markup tag is passed whole, since half of one would be printed.</summary>
    private static int NextLength(string text, int length) =>
        length < text.Length && text[length] == '<' ? Math.Max(length, text.IndexOf('>', length)) + 1 : length + 1;

    private IEnumerator<Wait> Type(string text)
    {
        var next = Time.Now;
        for (var length = 0; length <= text.Length; length = NextLength(text, length))
        {
            next += signDelay;
            if (next <= Time.Now && length < text.Length)
                continue;

            description.Text = text[..length];
            description.AdjustHeight();
            yield return Wait.Seconds(next - Time.Now);
        }

        OnFinish?.Invoke();
    }
}
