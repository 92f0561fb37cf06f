namespace Verdane.Game.Appearance;

/// <summary>An object of a body, and the body parts it stands for.</summary>
public sealed record OverrideModelToOutfitType(SceneObject Model, BodyPart BodyPart)
{
    public bool LiesWithin(BodyPart mask) => (BodyPart & mask) == BodyPart;
}
