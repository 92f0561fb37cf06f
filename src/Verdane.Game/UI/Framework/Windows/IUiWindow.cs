namespace Verdane.Game.UI;

/// <summary>A screen that takes the player's attention.</summary>
public interface IUiWindow
{
    SceneObject Object { get; }

    /// <summary>Stays open when another window opens.</summary>
    bool IsIndependent { get; }

    void CloseWindow();
}
