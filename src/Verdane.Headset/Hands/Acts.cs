using System.Collections;

namespace Verdane.Headset;

/// <summary>What a hand is in the middle of: an act, the act within it that it waits for, and so on.</summary>
internal sealed class Acts(Action onFinished)
{
    private readonly Stack<IEnumerator> running = new();

    public bool AreRunning => running.Count > 0;

    public void Begin(IEnumerator act) => running.Push(act);

    /// <summary>Carries on until the innermost act has to wait for the next frame.</summary>
    public void Advance()
    {
        while (running.TryPeek(out var act))
        {
            if (act.MoveNext())
            {
                if (act.Current is not IEnumerator inner)
                    return;
                running.Push(inner);
            }
            else
            {
                running.Pop();
                if (!AreRunning)
                    onFinished();
            }
        }
    }

    /// <summary>What an act began with a button it ends, wherever it was.</summary>
    public void BreakOff()
    {
        while (running.TryPop(out var act))
            (act as IDisposable)?.Dispose();
    }
}
