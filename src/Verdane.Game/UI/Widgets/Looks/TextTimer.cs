namespace Verdane.Game.UI;

/// <summary>A countdown that shows its seconds.</summary>
public sealed class TextTimer : BaseTimer
{
    internal bool roundTime = true;
    internal int afterComma;

    /// <summary>Seconds between two updates; every frame unless positive.</summary>
    internal float tickTime = -1;

    [Wired] internal Label text;

    protected override void OnStart()
    {
        if (tickTime > 0)
            TickWait = Wait.Seconds(tickTime);
    }

    protected override void OnTick()
    {
        var seconds = MathF.Max(0, Remaining);
        text.Text = $"{(roundTime ? MathF.Round(seconds, afterComma) : seconds)}";
    }
}
