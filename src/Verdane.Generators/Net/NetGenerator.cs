/*
 * Sets up one pipeline per attribute that yields component sources, and another that gathers the
 * uses of remote calls into a single file of interceptors. Faults travel through them as data,
 * because diagnostics are reported from the output steps.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Verdane.Generators;

/// <summary>Implements synced properties and remote calls, and redirects every use of a remote call to the code that sends it.</summary>
[Generator]
public sealed class NetGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        foreach (string attribute in new[] { NetSymbols.Synced, NetSymbols.RemoteCall })
        {
            // A class that uses both attributes comes through both queries; the first-member test
            // in ComponentSource.From prevents a duplicate file name, which AddSource would
            // refuse.
            var components = context.SyntaxProvider.ForAttributeWithMetadataName(
                attribute, static (_, _) => true, static (member, _) => ComponentSource.From(member.TargetSymbol));
            context.RegisterSourceOutput(components.Where(static source => source is not null), EmitComponent!);
        }

        // The first function sees every syntax node, so it compares only names; binding is left to
        // the second.
        var sites = context.SyntaxProvider.CreateSyntaxProvider(static (node, _) => CallSite.MightBe(node), CallSite.From);
        // Collected because the interceptors share one file and one numbering.
        context.RegisterSourceOutput(sites.Where(static site => site is not null).Collect(), EmitCallSites!);
    }

    private static void EmitComponent(SourceProductionContext context, ComponentSource source)
    {
        if (source.Fault is { } fault)
            fault.Report(context);
        else
            context.AddSource(source.FileName, source.Text);
    }

    private static void EmitCallSites(SourceProductionContext context, ImmutableArray<CallSite> sites)
    {
        foreach (var site in sites)
            site.Fault?.Report(context);

        if (!sites.IsEmpty)
            context.AddSource("RemoteCallSites.g.cs", CallSite.WriteInterceptors(sites.Where(site => site.Fault is null)));
    }
}
