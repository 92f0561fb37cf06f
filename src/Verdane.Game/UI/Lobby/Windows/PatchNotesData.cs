namespace Verdane.Game.UI;

/// <summary>What is new in this version, in each language.</summary>
public sealed class PatchNotesData : DataAsset
{
    public Language DefaultLanguage { get; init; }

    public List<PatchNote> PatchNotes { get; init; } = [];

    public sealed record PatchNote(Language Language, string Title, string Content);
}
