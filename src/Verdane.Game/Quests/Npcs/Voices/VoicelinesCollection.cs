namespace Verdane.Game.Quests;

/// <summary>Phrases to pick from.</summary>
public sealed class VoicelinesCollection : DataAsset
{
    public List<Phrase> Voicelines { get; init; } = [];
}
