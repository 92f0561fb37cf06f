namespace Verdane.Engine.Navigation;

/// <summary>The stretch of a patch's edge that opens on another patch, its ends named as seen on the way out.</summary>
internal readonly record struct Gate(int To, Vector2 Left, Vector2 Right);
