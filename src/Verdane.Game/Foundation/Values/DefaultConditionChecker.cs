namespace Verdane.Game.Foundation;

/// <summary>The condition of a zone that has none.</summary>
public sealed class DefaultConditionChecker : IConditional
{
    public bool CheckCondition() => true;
}
