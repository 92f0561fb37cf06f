namespace Verdane.Game.Appearance;

/// <summary>One category of the character creation screen, with its choices.</summary>
public sealed class CharacterCustomization : DataAsset
{
    public StyleCategory StyleCategory { get; init; }

    public StyleEditType StyleEditType { get; init; }

    /// <summary>The body it is offered for; undefined means all.</summary>
    public PlayerModelType PlayerModelType { get; init; }

    public int DefaultStyleId { get; init; }

    public List<CharacterCustomizationStyle> Styles { get; init; } = [];
}
