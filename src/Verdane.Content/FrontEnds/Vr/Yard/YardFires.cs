using Verdane.Game.VrPlayer;
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A fire basket and a torch, and a lighter to light them with.</summary>
internal static class YardFires
{
    private const float StumpHeight = 0.72f;

    private static readonly Model Basket = new("Fire basket", m =>
    {
        m.Limb(new(0.3f, 0, 0), new(0.2f, 0.5f, 0), 0.018f, 0.018f, Iron, 5).Around(3);
        m.Torus(0.27f, 0.014f, Iron, 14, 5).At(0, 0.72f, 0);
        m.Limb(new(0.16f, 0.48f, 0), new(0.27f, 0.72f, 0), 0.009f, 0.009f, Iron, 4).Around(10);
        m.Cylinder(0.17f, 0.14f, Iron, 12).At(0, 0.47f, 0).Solid();
        m.Limb(new(-0.19f, 0.56f, 0), new(0.17f, 0.66f, 0.03f), 0.04f, 0.035f, Bark, 7).Around(5);
    });

    private static readonly Model Stump = new("Stump", m => m.Cylinder(0.26f, StumpHeight, Bark, 10, 0.03f).Solid());

    private static readonly Model Torch = new("Torch", m =>
    {
        m.Cylinder(0.014f, 0.44f, Wood, 7).At(0, -0.12f, 0);
        m.Cylinder(0.034f, 0.13f, Cream.Tone(0.7f), 8, 0.01f).At(0, 0.27f, 0);
    });

    /// <summary>Returns what the torch burns by.</summary>
    /// <param name="basket">Where the basket stands.</param>
    /// <param name="stump">Where the stump stands on which the rest lies.</param>
    /// <param name="torch">A place on the stump.</param>
    public static LightableObject Add(SceneObject basket, SceneObject stump, SceneObject torch)
    {
        basket.AddSolid(Basket);
        Lighters.AddLightable(basket, new Vector3(0, 0.62f, 0), wick => FireEffects.Hearth(wick.Child("Fire").Scaled(0.55f)));

        stump.AddSolid(Stump);
        stump.Child(GameItems.Lighter.Prefab!).At(-0.1f, StumpHeight + 0.01f, 0.12f);

        var grip = torch.AddLoose(Torch, 0.4f);
        grip.ShareWithFriends();
        torch.AddGrabPoints(Torch, holds: Holds.Handle(Vector3.Zero));
        var lightable = Lighters.AddLightable(torch, new Vector3(0, 0.38f, 0), FireEffects.TorchFlame);
        (lightable.grabbable, lightable.requireObjectToBeGrabbedByLocalPlayer) = (grip, true);
        return lightable;
    }
}
