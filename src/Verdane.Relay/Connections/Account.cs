using System.Diagnostics;

namespace Verdane.Relay;

/// <summary>
/// What one home has the relay do, and those of its connections that wait for it. Each message is paid with what the relay reads and sends
/// because of it, and the next one waits until the account has something left again. So whoever asks for too much slows down only their own
/// home, and there whoever has had least comes first.
/// </summary>
internal sealed class Account(double perSecond, double burst)
{
    /// <summary>What one home gets in one round, as the others' messages wait meanwhile.</summary>
    private const int MostInRound = 16 * 1024;

    /// <summary>What a connection gets before its neighbours have their turn.</summary>
    private const int MostInTurn = 1024;

    private readonly List<Client> waiting = [];
    private double used;
    private long usedAt;
    private double progress;
    private int lastRound;

    public bool CanPay => Left > 0;

    /// <summary>Whether the home will soon have to wait.</summary>
    public bool IsStrained => Left < burst / 4;

    public bool IsUntouched => waiting.Count == 0 && Left >= burst;

    private double Left
    {
        get
        {
            used = Math.Max(0, used - perSecond * Stopwatch.GetElapsedTime(usedAt).TotalSeconds);
            usedAt = Stopwatch.GetTimestamp();
            return burst - used;
        }
    }

    public void Charge(double cost) => used += cost;

    public void Queue(Client client)
    {
        // Whoever was quiet for a while comes next, and has saved up no more than that.
        client.Progress = Math.Max(client.Progress, progress);
        waiting.Add(client);
    }

    public void Forget(Client client) => waiting.Remove(client);

    /// <summary>Deals with the messages that the home can pay.</summary>
    /// <param name="handleNext">Deals with a connection's next message, and gives what that has cost.</param>
    public void Serve(int round, Func<Client, int> handleNext)
    {
        if (round == lastRound)
            return;

        lastRound = round;
        for (var left = Math.Min(Left, MostInRound); left > 0 && waiting.Count > 0;)
        {
            var client = waiting.MinBy(static one => one.Progress)!;
            progress = client.Progress;
            var cost = 0;
            while (client.HasMessages && client.Account == this && cost < Math.Min(left, MostInTurn))
                cost += handleNext(client);

            client.Progress += cost;
            used += cost;
            left -= cost;
            if (client.HasMessages && client.Account == this)
                continue;

            waiting.Remove(client);
            if (client.HasMessages)
                client.Account.Queue(client);
        }
    }
}
