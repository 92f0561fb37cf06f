/*
 * Turns the written lists of interactions and processors into objects, through two tables of
 * makers keyed by name in any letter case. Both kinds of list go through Make, which finds the
 * entries with one pattern and passes each maker its parsed arguments. The tables are static and
 * shared by all bindings, so a custom name must be added before a binding that uses it is built.
 */
using System.Text.RegularExpressions;

namespace Verdane.Engine.Input;

/// <summary>The interactions and processors that bindings can name.</summary>
public static partial class BindingRegistry
{
    private static readonly Dictionary<string, Func<BindingArguments, IBindingInteraction>> InteractionMakers =
        new(StringComparer.OrdinalIgnoreCase)
        {
            ["Press"] = arguments => new PressInteraction((PressMoment)arguments.Get("behavior", 0)),
        };

    private static readonly Dictionary<string, Func<BindingArguments, ValueProcessor>> ProcessorMakers =
        new(StringComparer.OrdinalIgnoreCase)
        {
            ["NormalizeVector2"] = _ => value => value.Vector2.Normalized,
            ["ScaleVector2"] = arguments => Scale(new Vector2(arguments.Get("x", 1f), arguments.Get("y", 1f))),
            ["StickDeadzone"] = arguments => DeadZone(arguments.Get("min", Sticks.RestRadius), arguments.Get("max", Sticks.FullRadius)),
        };

    /// <summary>
    /// Brackets are taken whole, so the commas inside them do not split entries:
    /// "StickDeadzone(min=0.1),ScaleVector2(x=10,y=10)" gives two matches, with the arguments
    /// "min=0.1" and "x=10,y=10".
    /// </summary>
    [GeneratedRegex(@"(?<name>[^,()\s]+)\s*(\((?<arguments>[^)]*)\))?")]
    private static partial Regex Entry { get; }

    /// <summary>
    /// An existing name is replaced, but bindings built earlier keep what they were given.
    /// </summary>
    public static void AddInteraction(string name, Func<BindingArguments, IBindingInteraction> make) => InteractionMakers[name] = make;

    public static void AddProcessor(string name, Func<BindingArguments, ValueProcessor> make) => ProcessorMakers[name] = make;

    internal static IBindingInteraction[] Interactions(string list) => Make(list, InteractionMakers, "interaction");

    internal static ValueProcessor[] Processors(string list) => Make(list, ProcessorMakers, "processor");

    /// <summary>
    /// The makers run anew on each call, so a stateful interaction is not shared between bindings
    /// as long as its maker returns a new one. An empty list gives an empty array, and an unknown
    /// name throws.
    /// </summary>
    private static T[] Make<T>(string list, Dictionary<string, Func<BindingArguments, T>> makers, string what) =>
    [
        .. Entry.Matches(list).Select(entry => makers.TryGetValue(entry.Groups["name"].Value, out var make)
            ? make(new BindingArguments(entry.Groups["arguments"].Value))
            : throw new FormatException($"there is no {what} '{entry.Groups["name"].Value}'.")),
    ];

    /// <summary>
    /// Only X and Y survive, as the value passes through a Vector2.
    /// </summary>
    private static ValueProcessor Scale(Vector2 factors) => value => value.Vector2 * factors;

    private static ValueProcessor DeadZone(float rest, float full) => value => Sticks.WithDeadZone(value.Vector2, rest, full);
}
