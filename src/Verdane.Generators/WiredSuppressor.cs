using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Verdane.Generators;

/// <summary>Lets a [Wired] reference go without an initial value: content sets it, and the content check sees that it does.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class WiredSuppressor : DiagnosticSuppressor
{
    private static readonly SuppressionDescriptor Uninitialised = new("VS0001", "CS8618", "Content sets [Wired] references.");

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } = ImmutableArray.Create(Uninitialised);

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            // The warning sits on the constructor when there is one, and then names the member as a further location.
            var location = diagnostic.AdditionalLocations.FirstOrDefault() ?? diagnostic.Location;
            if (location.SourceTree is not { } tree)
                continue;
            var declaration = tree.GetRoot(context.CancellationToken).FindNode(location.SourceSpan);
            var member = context.GetSemanticModel(tree).GetDeclaredSymbol(declaration, context.CancellationToken);
            if (member?.GetAttributes().Any(attribute => attribute.AttributeClass?.Name == "WiredAttribute") == true)
                context.ReportSuppression(Suppression.Create(Uninitialised, diagnostic));
        }
    }
}
