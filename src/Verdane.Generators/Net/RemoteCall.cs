/*
 * Generates both ends of one attributed method. The sender begins a call under the id, writes the
 * arguments, and runs the body here if Send returns true. The receiver is a switch case that reads
 * the arguments in the same order and runs the body if the call is allowed. Check has to pass
 * first, since the writers rely on a codec for each parameter that is not text.
 */
using Microsoft.CodeAnalysis;

namespace Verdane.Generators;

/// <summary>Checks one remote call and writes the code that sends and receives it.</summary>
internal sealed class RemoteCall(IMethodSymbol symbol, AttributeData attribute)
{
    private const string Prefix = NetSymbols.Prefix;

    /// <summary>A hash of the signature, so that a base class and its heirs need not agree on a numbering.</summary>
    private readonly uint id = NameHash.Of(symbol.ToDisplayString());

    private readonly string? from = MemberName(attribute, 0);
    private readonly string? to = MemberName(attribute, 1);
    private readonly bool isEffect = attribute.Named("IsEffect", fallback: false);

    /// <summary>
    /// The same text that the id is hashed from, so a changed signature alters both the id and the
    /// class's layout hash.
    /// </summary>
    public string Layout => symbol.ToDisplayString();

    public Fault? Check() => BrokenRule() is { } rule ? Fault.InCall(symbol, rule) : null;

    public void WriteSender(CodeWriter code)
    {
        foreach (var parameter in symbol.Parameters.Where(parameter => !IsText(parameter)))
        {
            var type = ElementType(parameter);
            // One static codec per parameter serves both sender and receiver; for an array it
            // handles the element type.
            code.Line($"private static readonly {Prefix}NetCodec<{type.Code()}> {CodecField(parameter)} = {Codecs.For(type)};");
        }

        // The interceptors call the sender from another class, so even a private or protected call
        // gets an internal one.
        var access = symbol.DeclaredAccessibility == Accessibility.Public ? "public" : "internal";
        code.Line("[global::System.ComponentModel.EditorBrowsable(global::System.ComponentModel.EditorBrowsableState.Never)]");
        code.Open($"{access} void {symbol.SenderName()}({string.Join(", ", symbol.ParameterList())})");
        code.Line($"var call = BeginCall({id}u, nameof({symbol.Name}));");
        // For an `int[]` in second place this writes a `WriteArray` call with the codec field and
        // `a1`; text passes only its value.
        foreach (var parameter in symbol.Parameters)
            code.Line($"call.Write{Form(parameter)}({(IsText(parameter) ? "" : CodecField(parameter) + ", ")}a{parameter.Ordinal});");

        // A call to one player also hands `a0` to Send as the target; BrokenRule has made sure
        // that it is a PlayerId.
        code.Open($"if (call.Send({Prefix}CallFrom.{from}, {Prefix}CallTo.{to}{(to == "OnePlayer" ? ", a0" : "")}{(isEffect ? ", isEffect: true" : "")}))");
        code.Line("using var scope = call.RunHere();");
        // Generators do not see generated source, so this call is not intercepted and runs the
        // real body instead of sending again.
        code.Line($"{symbol.Name}({symbol.Arguments()});");
        code.Close();
        code.Close();
        code.Line();
    }

    public void WriteReceiver(CodeWriter code)
    {
        // The block gives each case its own scope, so several cases can declare `a0`.
        code.Open($"case {id}u:");
        foreach (var parameter in symbol.Parameters)
            code.Line($"var a{parameter.Ordinal} = call.Read{Form(parameter)}({(IsText(parameter) ? "" : CodecField(parameter))});");

        // A call that is refused still returns after this, so it is not passed on to the base
        // class.
        code.Line($"if (call.IsAllowed({Prefix}CallFrom.{from}{(isEffect ? ", isEffect: true" : "")}))");
        code.Line($"    {symbol.Name}({symbol.Arguments()});");
        code.Line("return;");
        code.Close();
    }

    private string? BrokenRule()
    {
        // Without the prefix, CallSite.MightBe would pass over the uses, and they would run only
        // locally.
        if (!NetSymbols.IsCallName(symbol.Name))
            return "must have a name that starts with RPC_";

        if (symbol.IsStatic || !symbol.ReturnsVoid || symbol.IsGenericMethod || symbol.ContainingType.IsGenericType)
            return "must be an instance method that returns nothing, and neither it nor its class can be generic";

        // The interceptor names this class in its signature from outside, so the class must be
        // visible there.
        if (symbol.ContainingType.DeclaredAccessibility is not (Accessibility.Public or Accessibility.Internal))
            return "must be in a public or internal class";

        // An override is already resolved to the inherited call by DeclaredCall; its own attribute
        // would add a second id and sender.
        if (symbol.OverriddenMethod.DeclaredCall() is not null)
            return "overrides a remote call, so it takes no attribute of its own";

        // Comparing with true also refuses a call that has no parameters, where the result is
        // null.
        if (to == "OnePlayer" && symbol.Parameters.FirstOrDefault()?.Type.IsNet("PlayerId") != true)
            return "goes to one player, so its first parameter must be that PlayerId";

        // `ref` and `out` are refused, while `in` is only a way of passing a value.
        var unsendable = symbol.Parameters.FirstOrDefault(parameter =>
            parameter.RefKind is not (RefKind.None or RefKind.In) || (!IsText(parameter) && Codecs.For(ElementType(parameter)) is null));
        return unsendable is null ? null : $"has the parameter '{unsendable.Name}', which cannot be sent";
    }

    /// <summary>
    /// The id keeps the fields of overloads apart: id 255 and position 1 give `codec000000FF_1`.
    /// </summary>
    private string CodecField(IParameterSymbol parameter) => $"codec{id:X8}_{parameter.Ordinal}";

    private static bool IsText(IParameterSymbol parameter) => parameter.Type.SpecialType == SpecialType.System_String;

    private static string Form(IParameterSymbol parameter) =>
        IsText(parameter) ? "Text" : parameter.Type is IArrayTypeSymbol ? "Array" : "";

    /// <summary>
    /// Only one-dimensional arrays are unwrapped. `int[,]` stays whole and finds no codec, and
    /// neither does the element of `string[]`, so both are refused.
    /// </summary>
    private static ITypeSymbol ElementType(IParameterSymbol parameter) =>
        parameter.Type is IArrayTypeSymbol { Rank: 1 } array ? array.ElementType : parameter.Type;

    private static string? MemberName(AttributeData attribute, int position)
    {
        // Attribute data stores an enum argument as its number, so the field with that constant
        // supplies the name to write in code. A missing argument has no type and gives null.
        var argument = attribute.ConstructorArguments.ElementAtOrDefault(position);
        return argument.Type?.GetMembers().OfType<IFieldSymbol>()
            .FirstOrDefault(member => Equals(member.ConstantValue, argument.Value))?.Name;
    }
}
