namespace Verdane.Game.Enemies;

/// <summary>A creature that hears gunfire.</summary>
public interface IReciever
{
    void Recieve(AggroTarget sender);
}
