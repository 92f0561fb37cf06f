namespace Verdane.Game.Application;

/// <summary>A binding that one build adds to an action of the shared asset.</summary>
public sealed record ExtraBinding(string Map, string Action, string Path, string Interactions = "", string Groups = "");
