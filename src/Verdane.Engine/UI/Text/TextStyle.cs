namespace Verdane.Engine.UI;

/// <summary>What a <c>style</c> tag stands for. What it leaves unset stays as it is.</summary>
public sealed record TextStyle(float? Size = null, Typeface? Typeface = null, Color? Color = null);
