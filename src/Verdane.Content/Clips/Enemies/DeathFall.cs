namespace Verdane.Content.Clips;

/// <summary>The way a body falls; the number is its place in <see cref="EnemyMoves.Deaths"/>.</summary>
public enum DeathFall
{
    Back,
    BackHard,
    Seated,
    Right,
    RightHard,
    Forward,
    ForwardHard,
    Left,
    LeftHard,
}
