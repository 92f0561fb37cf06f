namespace Verdane.Content.Templates;

/// <summary>A gun whose shared parts are in place. The muzzle and the off hand's hold are on the model.</summary>
internal sealed record GunParts(FirearmBehavior Gun, GunDesign Design, Item Ammo, SceneObject Model, SceneObject Muzzle, Transform? OffHand)
{
    public SceneObject Root => Gun.Object;
}
