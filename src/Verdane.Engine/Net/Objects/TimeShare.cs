using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>
/// How much of this game's time another player's may take, far above what play takes, and of what it may send. Without a bound, whoever
/// floods a player would freeze their game, or have it answer to the whole room until nothing of its own gets through.
/// </summary>
internal sealed class TimeShare(PlayerId player)
{
    private const double CallsPerSecond = 500;

    /// <summary>As many may have come together while this game or its line was stuck.</summary>
    private const double CallsAtOnce = 2500;

    /// <summary>The machine may have stalled in the middle of a call, and those that came with it have to run all the same.</summary>
    private const double MostForOne = CallsAtOnce / 10;

    /// <summary>So many bytes of answers a second are never too much.</summary>
    private const double FewAnswers = 1024;

    /// <summary>Three times what a friend asks for in the largest fight while the line is silent, which all comes at once afterwards.</summary>
    private const double AnswersAfterSilence = 16 * 1024;

    /// <summary>What takes longer counts for several calls.</summary>
    private static readonly TimeSpan UsualTime = TimeSpan.FromMilliseconds(0.2);

    /// <summary>What can wait takes no more of one frame.</summary>
    private static readonly TimeSpan MostInFrame = TimeSpan.FromMilliseconds(10);

    private readonly Allowance calls = new(CallsPerSecond, CallsAtOnce);

    /// <summary>What a player shows in a fight. An effect is a short call, but its shots and marks take their time afterwards.</summary>
    private readonly Allowance effects = new(perSecond: 60, burst: 120);
    private TimeSpan takenInFrame;

    /// <summary>The bytes that the player's calls have lately had this game send.</summary>
    private double answers;

    public PlayerId Player { get; } = player;

    /// <summary>What the player has spawned and this peer has yet to copy, the oldest first.</summary>
    public Queue<Replica> Unspawned { get; } = new();

    /// <summary>The copies that have yet to hear what the player has changed, those that have waited longest first.</summary>
    public Queue<Replica> Untold { get; } = new();

    /// <summary>A spawn is taken from the same allowance. It can wait and a call cannot, so half is kept for calls.</summary>
    public bool AllowsSpawn => AllowsNews && calls.CanSpend(CallsAtOnce / 2);

    public bool AllowsNews => takenInFrame < MostInFrame;

    /// <summary>
    /// Whether there is time for a call, and enough to say in answer. The less this game may still send, the fewer answers one player gets, so
    /// whoever asks for most goes short first.
    /// </summary>
    public bool AllowsCall(long credit, bool isCatchingUp) =>
        calls.CanSpend(1) && answers <= Math.Max(credit, isCatchingUp ? AnswersAfterSilence : FewAnswers);

    /// <summary>Whether there is time for one more thing that is only seen or heard.</summary>
    public bool TryShow() => effects.TrySpend(1);

    public void BeginFrame()
    {
        calls.Refill(TimeSpan.FromSeconds(Time.UnscaledDelta));
        effects.Refill(TimeSpan.FromSeconds(Time.UnscaledDelta));
        answers *= Math.Max(0, 1 - Time.UnscaledDelta);
        takenInFrame = TimeSpan.Zero;
    }

    /// <summary>Counts a call or a spawn.</summary>
    public void Charge(TimeSpan taken)
    {
        calls.Charge(Math.Clamp(taken / UsualTime, 1, MostForOne));
        takenInFrame += taken;
    }

    public void ChargeAnswer(long bytes) => answers += bytes;

    public void ChargeNews(TimeSpan taken) => takenInFrame += taken;
}
