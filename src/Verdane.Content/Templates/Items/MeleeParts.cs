namespace Verdane.Content.Templates;

/// <summary>A melee weapon whose shared parts are in place. The reach is what its swing covers.</summary>
internal sealed record MeleeParts(MeleeBehavior Weapon, MeleeDesign Design, SceneObject Model, SceneObject Tip, BoxCollider Reach)
{
    public SceneObject Root => Weapon.Object;
}
