namespace Verdane.Engine.Scenes;

/// <summary>Runs a component type's hooks before (negative) or after (positive) those of ordinary components.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    public const int Early = -100;
    public const int Late = 100;

    public int Order { get; } = order;
}
