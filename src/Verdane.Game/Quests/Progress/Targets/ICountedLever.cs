namespace Verdane.Game.Quests;

/// <summary>A lever of either front-end that a step of the story counts.</summary>
public interface ICountedLever
{
    event Action<bool>? OnLeverStateChanged;

    bool IsActivated { get; }

    /// <summary>Puts the lever in a state at once, and tells nobody.</summary>
    void SetQuietly(bool isOn);
}
