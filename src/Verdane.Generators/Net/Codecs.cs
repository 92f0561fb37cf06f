/*
 * Maps a type to the C# expression for its codec, trying the special cases before the general one.
 * A null result is turned into a fault by the checks of SyncedProperty and RemoteCall.
 */
using System.Globalization;
using Microsoft.CodeAnalysis;

namespace Verdane.Generators;

/// <summary>Chooses the codec that turns a type into words.</summary>
internal static class Codecs
{
    public const float DefaultAccuracy = 0.001f;

    private const string Prefix = NetSymbols.Prefix;

    /// <summary>Gives an expression that makes the codec, or null if the type cannot travel.</summary>
    public static string? For(ITypeSymbol type, float accuracy = DefaultAccuracy)
    {
        var name = type.WithNullableAnnotation(NullableAnnotation.NotAnnotated).Code();
        // Has to precede the plain case, which floats and vectors would also match, losing their
        // accuracy. The invariant culture keeps a decimal point in the generated code, as in
        // `0.001f`, whatever the build machine's locale.
        if (IsFixedPoint(type))
            return $"new {Prefix}FixedPointCodec<{name}>({accuracy.ToString("R", CultureInfo.InvariantCulture)}f)";

        if (type.SpecialType == SpecialType.System_Boolean)
            return $"{Prefix}BoolCodec.Instance";

        if (type.IsNet("NetObject"))
            return $"{Prefix}ObjectCodec.Instance";

        if (type.IsNetComponent())
            return $"{Prefix}ComponentCodec<{name}>.Instance";

        // Numbers, enums and structs without references qualify; `int?` is ruled out by name and
        // gives null.
        var isPlain = type is INamedTypeSymbol { IsUnmanagedType: true, IsRefLikeType: false }
            && type.OriginalDefinition.SpecialType != SpecialType.System_Nullable_T;
        return isPlain ? $"{Prefix}PlainCodec<{name}>.Instance" : null;
    }

    public static bool IsFixedPoint(ITypeSymbol type) => type.ToDisplayString() is "float"
        or "System.Numerics.Vector2" or "System.Numerics.Vector3" or "System.Numerics.Vector4" or "System.Numerics.Quaternion";
}
