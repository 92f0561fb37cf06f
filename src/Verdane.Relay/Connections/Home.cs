using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// What the players of one address have of the relay, and those of their connections that wait for it. Each message is paid with what the relay
/// reads and sends because of it, and the next one waits until there is something left again. So whoever asks for too much slows down only their
/// own home, and there whoever has had least comes first. It outlives the connections, so that coming back clears nothing.
/// </summary>
internal sealed class Home(Account account, Account voice, Account repeats)
{
    /// <summary>Far more than a home full of players needs who have all lost their line.</summary>
    public const int ArrivalsPerSecond = 32;

    /// <summary>What one home gets in one round, in however many rooms it is, as the others' messages wait meanwhile.</summary>
    private const int MostInRound = 16 * 1024;

    /// <summary>What a connection gets before its neighbours have their turn.</summary>
    private const int MostInTurn = 1024;

    private readonly List<Client> waiting = [];
    private double progress;

    /// <summary>Pays for what is not a room's: its lists, joining and chat.</summary>
    public Account Account { get; } = account;

    /// <summary>Pays for each who hears somebody of the home, in whatever room. What is too much is lost, and holds up nothing else.</summary>
    public Account Voice { get; } = voice;

    /// <summary>
    /// Pays for what is sent to the home more than once. The transport repeats many times a second what nobody acknowledges, and would fill the
    /// relay's own line with it.
    /// </summary>
    public Account Repeats { get; } = repeats;

    public Allowance Arrivals { get; } = new(ArrivalsPerSecond, burst: 4 * ArrivalsPerSecond);

    public int Connections { get; set; }

    /// <summary>What its connections have still to read.</summary>
    public int Unread { get; set; }

    public bool IsForgotten => Connections == 0 && Arrivals.IsUntouched && Account.IsUntouched && Voice.IsUntouched && Repeats.IsUntouched;

    private Client? Next => waiting.Where(static client => client.Account.CanPay).MinBy(static client => client.Progress);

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
    public void Serve(Func<Client, int> handleNext)
    {
        for (var left = MostInRound; left > 0 && Next is { } client;)
        {
            progress = client.Progress;
            while (client.HasMessages && client.Account.CanPay && client.Progress < progress + MostInTurn)
            {
                var account = client.Account;
                var cost = handleNext(client);
                account.Charge(cost);
                left -= cost;

                // What it takes to enter a room holds nobody up there.
                client.Progress += client.Account == account ? cost : 0;
            }

            if (!client.HasMessages)
                waiting.Remove(client);
        }
    }
}
