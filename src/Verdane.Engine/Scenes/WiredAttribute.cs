namespace Verdane.Engine.Scenes;

/// <summary>A reference that content must set. It needs no initial value; the content check reports any left empty.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WiredAttribute : Attribute;
