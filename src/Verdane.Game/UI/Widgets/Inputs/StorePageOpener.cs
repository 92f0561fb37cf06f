namespace Verdane.Game.UI;

/// <summary>Opens the game's page in its store.</summary>
public sealed class StorePageOpener : Component
{
    internal ExternalLink? alternativeLink;

    public void OpenStore() => alternativeLink?.OpenLink();
}
