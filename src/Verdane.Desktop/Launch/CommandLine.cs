/*
 * Declares the options, parses the arguments and hands the result to the play callback as one
 * LaunchOptions. Option texts are checked while parsing: each custom parser goes through Read,
 * which turns a failed reader into a parse error. Run throws for the first such error before it
 * invokes anything, so play sees only values that passed their readers or are defaults. Whether a
 * start option is passed in decides between a player's launch and a development one.
 */
using System.CommandLine;
using System.CommandLine.Parsing;
using Verdane.Content.Builds;
using Verdane.Game.Foundation;
using Verdane.Protocol;

namespace Verdane.Desktop;

/// <summary>Reads the program's options.</summary>
internal static class CommandLine
{
    public delegate bool Reader<T>(string text, out T value);

    /// <summary>Gives the exit code of <paramref name="play"/>, or answers a request for help or the version.</summary>
    /// <param name="start">Where a development build begins. Players always begin in the menu, and have no such option.</param>
    /// <exception cref="StartupException">An option is unknown or has a bad value.</exception>
    public static int Run(string[] args, Func<LaunchOptions, int> play, Option<SceneName>? start)
    {
        var build = new Option<BuildKind>("--build")
        {
            Description = "Which build to play, if not pc.",
            HelpName = "pc|phone|vr",
            CustomParser = result => Read<BuildKind>(result, TryParseName, "--build takes pc, phone or vr"),
        };
        var china = new Option<bool>("--china") { Description = "Play the Chinese release." };
        var data = new Option<string>("--data")
        {
            Description = "The folder for saves, preferences, logs and caches.",
            HelpName = "DIR",
            Arity = ArgumentArity.ExactlyOne,
            DefaultValueFactory = _ => DataFolder.Default,
            CustomParser = result => Read<string>(result, DataFolder.TryName, "--data takes a folder"),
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

        var command = new RootCommand("Verdane, a multiplayer zombie-survival game.") { build, china, data, relay, size };
        if (start is not null)
            command.Add(start);
        // Without a start option the scene is SplashScreen and the data folder is used as given.
        // With one, a folder of saves becomes saves/development, so the two kinds of launch never
        // claim the same folder for the same --data.
        command.SetAction(given => play(new LaunchOptions(
            given.GetValue(build),
            start is not null,
            start is null ? SceneName.SplashScreen : given.GetValue(start),
            given.GetValue(china),
            start is null ? given.GetRequiredValue(data) : DataFolder.ForDevelopment(given.GetRequiredValue(data)),
            given.GetValue(relay),
            given.GetValue(size))));

        var parsed = command.Parse(args);
        // Only the first error is told. Its closing full stop is trimmed because the hint in
        // brackets follows within the same sentence.
        if (parsed.Errors.Count > 0)
            throw new StartupException($"{parsed.Errors[0].Message.TrimEnd('.')} (--help lists the options).");

        // With the library's own handler on, an exception from play would be caught here and
        // printed. Off, a StartupException reaches the caller, which turns it into a message and
        // an exit code.
        return parsed.Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
    }

    /// <summary>
    /// Enum.TryParse also takes numbers and lists, so the letters are checked too: VR passes, while
    /// 1 and pc,vr are refused even where they parse.
    /// </summary>
    public static bool TryParseName<T>(string text, out T value) where T : struct, Enum =>
        Enum.TryParse(text, ignoreCase: true, out value) && text.All(char.IsLetter);

    /// <summary>
    /// Needs an argument with at least one token, since it takes the first unchecked. For --size
    /// 100x100 the reader fails and the error reads: --size takes a window size such as 1280x720,
    /// not '100x100'.
    /// </summary>
    public static T Read<T>(ArgumentResult result, Reader<T> reader, string expectation)
    {
        if (!reader(result.Tokens[0].Value, out var value))
            result.AddError($"{expectation}, not '{result.Tokens[0].Value}'");

        // After a failure this is whatever the reader left behind, which goes unused because Run
        // stops at the recorded error.
        return value;
    }
}
