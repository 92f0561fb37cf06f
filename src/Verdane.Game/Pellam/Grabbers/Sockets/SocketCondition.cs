namespace Verdane.Game.Pellam;

/// <summary>Whether all filters of a socket must accept a thing, or any one of them.</summary>
public enum SocketCondition
{
    AND = 0,
    OR = 1,
}
