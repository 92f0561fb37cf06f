using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The small figures on the inner side of what is held.</summary>
internal static class HeldReadouts
{
    private const float MetresPerPixel = 0.0011f;

    /// <summary>The rounds in a gun, and what is left besides.</summary>
    public static AmmoCounter AddToGun(GunParts parts)
    {
        var side = parts.Model.Child("Rounds");
        var panel = side.Child("Figures").At(-0.06f, GunShapes.Bore, -0.03f);
        var figures = Figures(panel);

        // The panel is mirrored back, or it could not be read.
        parts.Root.Add(new ObjectFliper
        {
            grabbable = parts.Root.Require<PLMGrabbable>(),
            objectsToFlip = [new(side.Transform, Vector3.UnitX), new(panel.Transform, Vector3.UnitX)],
        });
        parts.Root.Add(new GameObjectsDisabler { objectsToDisableWhenOnHolder = [panel] });
        return figures;
    }

    /// <summary>How many are left of what is thrown, or of what a bow shoots.</summary>
    /// <param name="inRightHand">Where they are while the right hand holds the item.</param>
    public static void AddCount(ItemBehavior item, Vector3 inRightHand) => item.Object.Add(new WorldSpaceItemInfo
    {
        item = item,
        grabbable = item.Require<PLMGrabbable>(),
        ammoCounter = Figures(item.Object.Child("Count").At(inRightHand).Inactive()),
        inLefthandPosition = inRightHand with { X = -inRightHand.X },
    });

    private static AmmoCounter Figures(SceneObject panel)
    {
        panel.WorldPanel(MetresPerPixel, Ui.AmmoFigures(out var counter)).FacesCamera = true;
        return panel.Add(counter);
    }
}
