using System.CommandLine;
using System.CommandLine.Parsing;
using Verdane.Content.Builds;
using Verdane.Protocol;

namespace Verdane.Desktop;

/// <summary>Reads the program's options.</summary>
internal static class CommandLine
{
    private delegate bool Reader<T>(string text, out T value);

    /// <summary>Gives the exit code of <paramref name="play"/>, or answers a request for help or the version.</summary>
    /// <exception cref="StartupException">An option is unknown or has a bad value.</exception>
    public static int Run(string[] args, Func<LaunchOptions, int> play)
    {
        var build = new Option<BuildKind>("--build")
        {
            Description = "Which build to play, if not pc.",
            HelpName = "pc|phone|vr",
            CustomParser = result => Read<BuildKind>(result, TryParseName, "--build takes pc, phone or vr"),
        };
        var development = new Option<bool>("--dev") { Description = "Play a development build." };
        var start = new Option<StartPoint>("--start")
        {
            Description = "Where a development build begins: in the menu, after start-up on the test map, or there at once as somebody new. "
                + "The last two keep saves of their own.",
            HelpName = "menu|test|map",
            CustomParser = result => Read<StartPoint>(result, TryParseName, "--start takes menu, test or map"),
        };
        var china = new Option<bool>("--china") { Description = "Play the Chinese release." };
        var data = new Option<string>("--data")
        {
            Description = "The folder for saves, preferences, logs and caches.",
            HelpName = "DIR",
            DefaultValueFactory = _ => DataFolder.Default,
        };
        var relay = new Option<RelayAddress?>("--relay")
        {
            Description = "The relay to meet other players on. By default the one on this machine, started if none answers.",
            HelpName = "HOST:PORT",
            Arity = ArgumentArity.ExactlyOne,
            CustomParser = result => Read<RelayAddress>(result, RelayAddress.TryParse, "--relay takes an address as HOST:PORT"),
        };
        var size = new Option<WindowSize>("--size")
        {
            Description = "The size of the window.",
            HelpName = "WIDTHxHEIGHT",
            Arity = ArgumentArity.ExactlyOne,
            DefaultValueFactory = _ => new WindowSize(1280, 720),
            CustomParser = result => Read<WindowSize>(result, WindowSize.TryParse, "--size takes a window size such as 1280x720"),
        };

        var command = new RootCommand("Verdane, a multiplayer zombie-survival game.") { build, development, start, china, data, relay, size };
        command.SetAction(given => play(new LaunchOptions(
            given.GetValue(build),
            given.GetValue(development) || given.GetValue(start) != StartPoint.Menu,
            given.GetValue(start),
            given.GetValue(china),
            DataFolder.For(given.GetValue(start), given.GetRequiredValue(data)),
            given.GetValue(relay),
            given.GetValue(size))));

        var parsed = command.Parse(args);
        if (parsed.Errors.Count > 0)
            throw new StartupException($"{parsed.Errors[0].Message.TrimEnd('.')} (--help lists the options).");

        return parsed.Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
    }

    private static bool TryParseName<T>(string text, out T value) where T : struct, Enum =>
        Enum.TryParse(text, ignoreCase: true, out value) && text.All(char.IsLetter);

    private static T Read<T>(ArgumentResult result, Reader<T> reader, string expectation)
    {
        if (!reader(result.Tokens[0].Value, out var value))
            result.AddError($"{expectation}, not '{result.Tokens[0].Value}'");

        return value;
    }
}
