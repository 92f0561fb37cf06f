using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The small figures on the inner side of a gun: the rounds in it, and what is left besides.</summary>
internal static class GunReadouts
{
    private const float MetresPerPixel = 0.0011f;

    public static AmmoCounter Add(GunParts parts)
    {
        var side = parts.Model.Child("Rounds");
        var panel = side.Child("Figures").At(-0.06f, GunShapes.Bore, -0.03f);
        panel.WorldPanel(MetresPerPixel, Ui.Row(
            Ui.Strong().As(out var loaded),
            Ui.Row(Ui.Small(Ui.Literal("/")), Ui.Small().OneLine().As(out var reserve)).Gap(4).As(out var total),
            Ui.Strong().Hidden().As(out var uses)).Gap(4).Group(out var numbers)).FacesCamera = true;

        // The panel is mirrored back, or it could not be read.
        parts.Root.Add(new ObjectFliper
        {
            grabbable = parts.Root.Require<PLMGrabbable>(),
            objectsToFlip = [new(side.Transform, Vector3.UnitX), new(panel.Transform, Vector3.UnitX)],
        });
        parts.Root.Add(new GameObjectsDisabler { objectsToDisableWhenOnHolder = [panel] });
        return panel.Add(new AmmoCounter
        {
            numbers = loaded, inMagContainer = loaded.Object, totalNumber = reserve, totalNumberContainer = total.Rect,
            arrowsCountText = uses, amountOfUseContainer = uses.Object, ammoCanvasGroups = [numbers],
        });
    }
}
