namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The small figures on the back of a gun: the rounds in it, and what is left besides.</summary>
internal static class GunReadouts
{
    private const float MetresPerPixel = 0.00045f;

    public static AmmoCounter Add(GunParts parts)
    {
        var body = parts.Design.Model.Body.Bounds;
        var panel = parts.Model.Child("Rounds").At(0, body.Max.Y + 0.022f, MathF.Max(body.Min.Z, -0.06f));
        panel.WorldPanel(MetresPerPixel, Ui.Row(
            Ui.Strong().As(out var loaded),
            Ui.Row(Ui.Small(Ui.Literal("/")), Ui.Small().OneLine().As(out var reserve)).Gap(4).As(out var total),
            Ui.Strong().Hidden().As(out var uses)).Gap(4).Group(out var numbers));
        return panel.Add(new AmmoCounter
        {
            numbers = loaded, inMagContainer = loaded.Object, totalNumber = reserve, totalNumberContainer = total.Rect,
            arrowsCountText = uses, amountOfUseContainer = uses.Object, ammoCanvasGroups = [numbers],
        });
    }
}
