namespace Verdane.Game.UI;

/// <summary>A panel that tells when it comes and goes.</summary>
public abstract class PanelControllerBase : Component
{
    public event Action<bool>? OnVisibilityChange;

    protected override void OnEnable() => OnVisibilityChange?.Invoke(true);

    protected override void OnDisable() => OnVisibilityChange?.Invoke(false);
}
