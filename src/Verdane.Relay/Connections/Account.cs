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

    /// <summary>What had been spent at <see cref="countedAt"/>. The last message may have cost more than there was.</summary>
    private double spent;
    private long countedAt;
    private double progress;
    private int lastRound;

    public bool CanPay => Left > 0;

    /// <summary>Whether the home will soon have to wait.</summary>
    public bool IsStrained => Left < burst / 4;

    public bool IsUntouched => waiting.Count == 0 && Left >= burst;

    private double Left => burst - Math.Max(0, spent - perSecond * Stopwatch.GetElapsedTime(countedAt).TotalSeconds);

    public void Charge(double cost)
    {
        spent = burst - Left + cost;
        countedAt = Stopwatch.GetTimestamp();
    }

    /// <summary>Has a connection wait that has just begun to say something.</summary>
    public void Queue(Client client)
    {
        // Whoever was quiet for a while comes next, and has saved up no more than that.
        client.Progress = Math.Max(client.Progress, progress);
        waiting.Add(client);
    }

    public void Forget(Client client) => waiting.Remove(client);

    /// <summary>Deals with the messages that the home can pay, once a round.</summary>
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
            left -= cost;
            Charge(cost);
            if (client.HasMessages && client.Account == this)
                continue;

            // Whoever has just entered a room pays there for the rest.
            waiting.Remove(client);
            if (client.HasMessages)
                client.Account.Queue(client);
        }
    }
}
