using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>A server in a process of its own, so that its memory and processor time can be told from those of whoever talks to it.</summary>
internal sealed class ServerProcess : IDisposable
{
    private readonly Process process;

    /// <param name="command">Starts a server that prints a line once it listens.</param>
    /// <param name="port">Where it does.</param>
    /// <param name="log">Hears of each further line.</param>
    public ServerProcess(ProcessStartInfo command, int port, Action<string>? log = null)
    {
        process = Process.Start(command)!;
        process.StandardOutput.ReadLine();
        Address = RelayAddress.Loopback(port);
        _ = Task.Run(() =>
        {
            while (process.StandardOutput.ReadLine() is { } line)
                log?.Invoke(line);
        });
    }

    public RelayAddress Address { get; }

    public TimeSpan ProcessorTime => Look().TotalProcessorTime;

    public double Megabytes => Look().WorkingSet64 / (1024.0 * 1024);

    /// <summary>The most that it has had at any time.</summary>
    public double MostMegabytes => Look().PeakWorkingSet64 / (1024.0 * 1024);

    public static ServerProcess StartRelay(Action<string>? log = null, params string[] options)
    {
        var port = FreePort();
        return new(Command("Verdane.Relay.dll", ["--port", $"{port}", .. options]), port, log);
    }

    /// <summary>Runs a program that lies beside this one.</summary>
    public static ProcessStartInfo Command(string assembly, params string[] arguments) =>
        new("dotnet", [Path.Combine(AppContext.BaseDirectory, assembly), .. arguments]) { RedirectStandardOutput = true };

    public static int FreePort()
    {
        using var probe = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.Client.LocalEndPoint!).Port;
    }

    public void Dispose()
    {
        process.Kill();
        process.Dispose();
    }

    private Process Look()
    {
        process.Refresh();
        return process;
    }
}
