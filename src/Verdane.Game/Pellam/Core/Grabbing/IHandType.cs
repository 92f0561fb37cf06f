namespace Verdane.Game.Pellam;

/// <summary>Something that belongs to one hand, and has to know whether that is the player's better one.</summary>
public interface IHandType
{
    void SetHandType(bool isRightHandDominant);
}
