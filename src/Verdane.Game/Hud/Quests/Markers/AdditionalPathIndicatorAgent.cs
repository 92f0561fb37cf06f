namespace Verdane.Game.Hud;

/// <summary>Gives a navigation target a countdown to show beside its distance.</summary>
public sealed class AdditionalPathIndicatorAgent : Component
{
    public event Action? OnDataChanged;

    public float TimeRemaining
    {
        get;
        set
        {
            field = value;
            OnDataChanged?.Invoke();
        }
    }
}
