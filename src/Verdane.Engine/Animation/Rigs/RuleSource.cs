namespace Verdane.Engine.Animation;

/// <summary>Something a rule follows. Several share the pull by weight; weights below 1 in all leave some of the old pose.</summary>
public readonly record struct RuleSource(Transform? Transform, float Weight = 1)
{
    public static implicit operator RuleSource(Transform transform) => new(transform);
}
