/*
 * Ties a game mode to its icon and text keys; each text is looked up anew when its property is
 * read, so none is cached here.
 */
namespace Verdane.Game.UI;

/// <summary>How the lobby presents a game mode.</summary>
public sealed class GameModeData
{
    [Wired] internal Sprite icon;
    internal GameModeType type;
    internal string shortNameKey = "";
    internal string longNameKey = "";
    internal string descriptionKey = "";

    public string ShortName => LocalizationController.Text(shortNameKey);

    public string LongName => LocalizationController.Text(longNameKey);

    public string Description => LocalizationController.Text(descriptionKey);
}
