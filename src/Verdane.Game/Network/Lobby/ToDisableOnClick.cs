namespace Verdane.Game.Network;

/// <summary>Something that a click dismisses.</summary>
public sealed class ToDisableOnClick : Component
{
    public void OnDisableOnClick() => Object.SetActive(false);
}
