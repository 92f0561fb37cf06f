namespace Verdane.Game.Social;

/// <summary>A ready-made message: the keys of its button and of its text.</summary>
public sealed class PredefinedChatText : DataAsset
{
    internal string buttonTextLocalizationKey = "";
    internal string messageLocalizationKey = "";

    public string ButtonTextLocalizationKey => buttonTextLocalizationKey;

    public string MessageLocalizationKey => messageLocalizationKey;
}
