namespace Verdane.Game.Enemies;

/// <summary>The action of a point of interest that enemies use.</summary>
public sealed record EnemyAction(POIActions Action) : IActionContainer
{
    public int GetAction() => (int)Action;
}
