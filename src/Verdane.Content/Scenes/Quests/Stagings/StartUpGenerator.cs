namespace Verdane.Content.Scenes;

/// <summary>Marks the generator that <see cref="Refuelling"/> has placed.</summary>
public sealed record StartUpGenerator(Place Place) : Staging(new QuestSite(Place, AnchorKind.Generator));
