using Verdane.Game.Pellam;

namespace Verdane.Content.Templates;

/// <summary>A first-person hand in a scene.</summary>
/// <param name="Elbow">Turns the forearm about the wrist.</param>
internal sealed record PlacedHand(
    PLMPosableHand Hand, PLMHandAnimator Animator, SkinnedVisual Skin, SkinnedVisual Sleeve, Transform Elbow)
{
    /// <summary>Shows the sleeve and the glove of what a survivor wears.</summary>
    public void Wear(IReadOnlyCollection<Garment> garments)
    {
        var top = garments.FirstOrDefault(garment => garment.Slot == GarmentSlot.Top && garment.Hides.HasFlag(BodyRegion.Forearms));
        Sleeve.Object.SetActive(top is not null);
        Sleeve.Tint = top?.Color ?? Color.White;

        var glove = garments.FirstOrDefault(garment => garment.Hides.HasFlag(BodyRegion.Hands));
        Skin.Material = glove is null ? Survivor.SkinMaterial : Finishes.Matte;
        Skin.Tint = glove?.Color ?? Color.White;
    }
}
