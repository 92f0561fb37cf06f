/*
 * Pairs a source location with a message, under VN001 for properties, VN002 for call declarations
 * and VN003 for uses. It is created during analysis and reported later, from an output step.
 */
using Microsoft.CodeAnalysis;

namespace Verdane.Generators;

/// <summary>A misuse of the networking attributes, reported as a compile error.</summary>
internal sealed class Fault(string id, Location? location, string message)
{
    /// <summary>
    /// The rule finishes the sentence: `needs a setter` gives "Synced property 'Health' needs a
    /// setter".
    /// </summary>
    public static Fault InProperty(ISymbol property, string rule) =>
        new("VN001", property.Locations.FirstOrDefault(), $"Synced property '{property.Name}' {rule}");

    public static Fault InCall(ISymbol method, string rule) =>
        new("VN002", method.Locations.FirstOrDefault(), $"Remote call '{method.Name}' {rule}");

    public static Fault InUse(SyntaxNode use, string rule) => new("VN003", use.GetLocation(), $"Remote call '{use}' {rule}");

    public void Report(SourceProductionContext context)
    {
        // The message is passed as an argument of "{0}", so braces inside it are not read as
        // placeholders.
        var descriptor = new DiagnosticDescriptor(id, "Networking misuse", "{0}", "Networking", DiagnosticSeverity.Error, true);
        context.ReportDiagnostic(Diagnostic.Create(descriptor, location, message));
    }
}
