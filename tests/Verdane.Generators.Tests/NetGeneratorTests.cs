/*
 * Runs NetGenerator on small snippets to check its error messages, the code it emits and its
 * caching. Compile places a snippet inside a partial NetComponent called Thing, so each row is
 * text from a class body. NewDriver supplies a generator driver with the same language options and
 * with step tracking on. Tests look either at the generator's own diagnostics or at the
 * compilation that results.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Verdane.Generators.Tests;

public sealed class NetGeneratorTests
{
    private const string Call = "[RemoteCall(CallFrom.Anyone, CallTo.All)]";

    /// <summary>
    /// The compiler accepts interceptors only from namespaces listed in this feature, so generated
    /// ones in Verdane.Generated depend on it.
    /// </summary>
    private static readonly CSharpParseOptions Language =
        new CSharpParseOptions(LanguageVersion.CSharp14).WithFeatures([new("InterceptorsNamespaces", "Verdane.Generated")]);

    /// <summary>
    /// The runtime lists the assemblies it was started with under this key, which gives the
    /// snippets the same libraries as the test process.
    /// </summary>
    private static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];

    [Theory]
    [InlineData("[Synced] public int A { get; set; }", "partial instance property")]
    [InlineData("[Synced] public partial object A { get; set; }", "cannot be sent")]
    [InlineData("[Synced] public partial string A { get; set; }", "needs a Capacity")]
    [InlineData("[Synced(Capacity = 2)] public partial NetList<int> A { get; set; }", "takes no setter")]
    [InlineData("[Synced(Smooth = true)] public partial int A { get; set; }", "can only be Smooth")]
    [InlineData("[Synced(OnChange = nameof(B))] public partial int A { get; set; } void B(float previous) { }", "'void B()'")]
    [InlineData("class Inner : NetComponent { [Synced] int A { get; set; } }", "partial class")]
    [InlineData($"{Call} void Hit() {{ }}", "starts with RPC_")]
    [InlineData($"{Call} int RPC_Hit() => 0;", "returns nothing")]
    [InlineData($"{Call} void RPC_Hit(object thing) {{ }}", "'thing'")]
    [InlineData("[RemoteCall(CallFrom.Anyone, CallTo.OnePlayer)] void RPC_Hit(int damage) { }", "PlayerId")]
    [InlineData($"{Call} void RPC_Hit() {{ }} System.Action A => RPC_Hit;", "as a delegate")]
    [InlineData("interface IHit { void RPC_Hit(); } void A(IHit hit) => hit.RPC_Hit();", "through an interface")]
    public void MisuseIsACompileErrorThatSaysWhatIsWrong(string members, string advice)
    {
        // The last result holds only what the generator reports. Ordinary compiler errors in a
        // snippet do not appear there.
        NewDriver().RunGeneratorsAndUpdateCompilation(Compile(members), out _, out var faults);

        // Single also fails when one mistake sets off a second report.
        Assert.Equal(DiagnosticSeverity.Error, Assert.Single(faults).Severity);
        Assert.Contains(advice, faults[0].GetMessage());
    }

    /// <summary>
    /// The rows cover shapes where generated code could clash or bind wrongly: nested and generic
    /// classes, overloads, named and default arguments, a conditional call and a method that hides
    /// an inherited one.
    /// </summary>
    [Theory]
    [InlineData("[Synced] public partial int A { get; private set; } partial class B : Thing { [Synced] partial int C { get; set; } }")]
    [InlineData("[Synced] partial Thing A { get; set; } [Synced] partial NetObject? B { get; set; }")]
    [InlineData("[Synced(Capacity = 2)] partial NetList<Thing> A { get; } [Synced(Capacity = 2)] partial NetArray<float> B { get; }")]
    [InlineData("[Synced(Capacity = 2)] partial string A { get; set; } [Synced(Capacity = 2)] partial string? B { get; set; }")]
    [InlineData("enum Mood : byte { } [Synced(OnChange = nameof(B))] partial Mood A { get; set; } void B(Mood was) { }")]
    [InlineData("partial class Box<T> : NetComponent { [Synced] partial int A { get; set; } }")]
    [InlineData($"{Call} void RPC_A(int a = 1, bool b = true) {{ }} void B(Thing? other) => other?.RPC_A(b: false);")]
    [InlineData($"{Call} void RPC_A(in System.Guid a) {{ }} {Call} void RPC_A() => RPC_A(default); string B => nameof(RPC_A);")]
    [InlineData($"{Call} protected void RPC_A() {{ }} public partial class Heir : Thing {{ {Call} new void RPC_A() => RPC_A(); }}")]
    public void UnusualButSoundDeclarationsCompileCleanly(string members)
    {
        // Both halves of a partial member must state the same accessibility, so rows that give
        // none after the attribute get private written in.
        var source = Compile(members.Replace("] partial", "] private partial"));
        NewDriver().RunGeneratorsAndUpdateCompilation(source, out var built, out var faults);

        Assert.Empty(faults);
        // Emitting compiles the method bodies as well, and the output is thrown away. Warnings
        // fail the test, so generated code has to be free of them too.
        Assert.DoesNotContain(built.Emit(Stream.Null).Diagnostics, found => found.Severity >= DiagnosticSeverity.Warning);
    }

    [Fact]
    public void AnEditElsewhereEmitsNothingAgain()
    {
        // One synced property and one remote call lead to the two outputs expected below.
        var compilation = Compile($"[Synced] public partial int A {{ get; set; }} {Call} void RPC_B() => RPC_B();");
        var edited = compilation.AddSyntaxTrees(CSharpSyntaxTree.ParseText("class Unrelated;", Language));

        // A driver is immutable and each run returns a new one holding the cache, so the second
        // run must be chained to the first.
        var run = NewDriver().RunGenerators(compilation).RunGenerators(edited).GetRunResult().Results[0];

        var outputs = run.TrackedOutputSteps.Values.SelectMany(steps => steps).SelectMany(step => step.Outputs).ToList();
        // Cached means the step's earlier output was reused. New or Modified would mean that the
        // unrelated class had caused work.
        Assert.Equal([IncrementalStepRunReason.Cached, IncrementalStepRunReason.Cached], outputs.Select(output => output.Reason));
    }

    /// <summary>
    /// Generated text is parsed with these options, and a compilation rejects trees of differing
    /// language versions. Without step tracking, TrackedOutputSteps would be empty.
    /// </summary>
    private static CSharpGeneratorDriver NewDriver() => CSharpGeneratorDriver.Create(
        [new NetGenerator().AsSourceGenerator()],
        parseOptions: Language,
        driverOptions: new GeneratorDriverOptions(default, trackIncrementalGeneratorSteps: true));

    /// <summary>
    /// Nullable checks are on, so a mismatch in annotations shows up as a warning. A library needs
    /// no entry point.
    /// </summary>
    private static CSharpCompilation Compile(string members) => CSharpCompilation.Create(
        "Sample",
        [CSharpSyntaxTree.ParseText(
            $"using Verdane.Engine.Net; namespace Sample; public partial class Thing : NetComponent {{ {members} }}", Language)],
        References,
        new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
}
