namespace Verdane.Game.Combat;

/// <summary>A scoring ring of a shooting target.</summary>
public sealed class ShootingTargetPointHolder : Component
{
    internal int point;

    public int Point => point;
}
