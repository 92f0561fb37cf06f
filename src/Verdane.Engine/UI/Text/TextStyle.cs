namespace Verdane.Engine.UI;

/// <summary>A preset for a whole label or a <c>style</c> tag. What it leaves unset stays as it is.</summary>
public sealed record TextStyle(float? Size = null, Typeface? Typeface = null, Color? Color = null);
