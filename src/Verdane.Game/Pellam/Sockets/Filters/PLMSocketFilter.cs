namespace Verdane.Game.Pellam;

/// <summary>On a socket: accepts or refuses what might go in.</summary>
public abstract class PLMSocketFilter : Component
{
    public abstract bool IsValid(PLMSocketable socketable);
}
