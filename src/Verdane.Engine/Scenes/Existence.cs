using System.Diagnostics.CodeAnalysis;

namespace Verdane.Engine.Scenes;

public static class Existence
{
    /// <summary>False for null and for a destroyed object, component or transform, whatever type the reference has.</summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) => thing is not (null or IDestructible { IsDestroyed: true });

    /// <summary>
    /// False for null and for a destroyed component. It needs no cast, since components are tested thousands of times in a frame.
    /// </summary>
    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Transform? transform) => transform is { IsDestroyed: false };

    /// <summary>The thing while it exists, else null: makes <c>?.</c> and <c>??</c> safe on what may be destroyed.</summary>
    public static T? OrNull<T>(this T? thing) where T : class => thing.Exists() ? thing : null;
}
