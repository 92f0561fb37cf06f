namespace Verdane.Game.Foundation;

/// <summary>Restores its starting state when its copy goes back to <see cref="PrefabPoolController"/>.</summary>
public interface IResettable
{
    void ResetObject();
}
