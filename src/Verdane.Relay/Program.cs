/*
 * Runs the relay as a console program. The options are declared first, and the command's action
 * turns their parsed values into RelayOptions, starts a RelayServer and then only waits, as the
 * relay works on a thread of its own. A signal ends the wait, and leaving the action disposes the
 * relay, which tells the games. The action gives 1 if the relay could not start, and 0 after a
 * stop.
 */
using System.CommandLine;
using System.CommandLine.Help;
using System.Globalization;
using System.Runtime.InteropServices;
using Verdane.Protocol;
using Verdane.Relay;

var log = new RelayLog(static line => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:u} {line}")));
// The transport's errors and the relay's own lines go through this one log, and so spend the same
// allowance.
LiteNetLib.NetDebug.Logger = log;

var port = new Option<ushort>("--port")
{
    Description = "The UDP port to listen on.",
    HelpName = "PORT",
    DefaultValueFactory = _ => RelayAddress.DefaultPort,
};
var loopback = new Option<bool>("--loopback") { Description = "Serve only games on this machine." };
var perAddress = new Option<int>("--per-address")
{
    Description = "How many connections one address may hold. A game takes up to four, and players behind one router share an address.",
    HelpName = "COUNT",
    DefaultValueFactory = _ => new RelayOptions().MaxConnectionsPerAddress,
    CustomParser = static result =>
    {
        var text = result.Tokens[0].Value;
        // Both ends are allowed: 1 and 4096 pass, 0 and 4097 are refused.
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var count) || count is < 1 or > RelayOptions.MostConnections)
            result.AddError($"--per-address takes a number from 1 to {RelayOptions.MostConnections}, not '{text}'");

        return count;
    },
};

// A root command takes its name from the file, and would leave out ".Relay" where programs have no ending.
var command = new Command("Verdane.Relay", "Verdane's relay: the lobby, rooms, chat and voice that games meet through.")
{
    port, loopback, perAddress, new HelpOption(), new VersionOption(),
};

command.SetAction(async (arguments, interrupted) =>
{
    var options = new RelayOptions
    {
        Port = arguments.GetValue(port),
        LoopbackOnly = arguments.GetValue(loopback),
        MaxConnectionsPerAddress = arguments.GetValue(perAddress),
        Log = log.Write,
    };
    if (SystemLibrary.OpenSsl.Complaint is { } complaint)
    {
        Console.Error.WriteLine(complaint);
        return 1;
    }

    using var relay = RelayServer.TryStart(options);
    if (relay is null)
    {
        Console.Error.WriteLine($"UDP port {options.Port} cannot be opened. Is a relay running already?");
        return 1;
    }

    using var stop = CancellationTokenSource.CreateLinkedTokenSource(interrupted);
    using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, signal =>
    {
        // Without this the signal's default action would end the process before the relay is
        // disposed.
        signal.Cancel = true;
        stop.Cancel();
    });
    // Cancelling ends the wait without an exception, so the action goes on to return 0.
    await Task.Delay(Timeout.Infinite, stop.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    return 0;
});

return await command.Parse(args).InvokeAsync();
