namespace Verdane.Game.World;

/// <summary>A fish flops while it is alive.</summary>
public enum FishState
{
    Alive = 0,
    Dead = 1,
}
