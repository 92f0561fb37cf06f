namespace Verdane.Game.Foundation;

/// <summary>Phrases to pick from.</summary>
public sealed class VoicelinesCollection : DataAsset
{
    public List<Phrase> Voicelines { get; init; } = [];
}
