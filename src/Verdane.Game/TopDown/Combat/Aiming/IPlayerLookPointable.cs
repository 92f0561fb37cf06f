namespace Verdane.Game.TopDown;

/// <summary>Knows where the player should look.</summary>
public interface IPlayerLookPointable
{
    Vector3 GetPlayerLookPoint(bool isRange);
}
