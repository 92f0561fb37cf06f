/*
 * Checks when the screen rebuilds its list of quads and what it leaves out of it. The tests change
 * a small tree of rectangles, step a frame, and read the number of quads or their version; an
 * unchanged version means that nothing was painted again.
 */
namespace Verdane.Engine.Tests.UI;

public sealed class DrawingTests : UiTest
{
    [Fact]
    public void ABranchOutsideItsMaskIsPaintedOnceAnyOfItComesInside()
    {
        var sheet = Make(new UiGroup(), parent: Make(new UiMask()));
        // The marker starts 500 to the side, outside the mask, and the steps build on one another.
        // Moving the sheet, the marker or the icon by 500 brings the icon in or takes it out, so a
        // change at each depth has to be noticed. The last step leaves the icon outside but makes
        // it wide enough to reach back in.
        var marker = Make(new UiGroup(), x: 500, parent: sheet);
        var icon = Make(new Image(), parent: marker);
        (Action Change, int Quads)[] steps =
        [
            (() => { }, 0),
            (() => sheet.Transform.LocalPosition -= Vector3.UnitX * 500, 1),
            (() => marker.Transform.LocalPosition += Vector3.UnitX * 500, 0),
            (() => icon.Transform.LocalPosition -= Vector3.UnitX * 500, 1),
            (() => icon.Transform.LocalPosition += Vector3.UnitX * 500, 0),
            (() => icon.Rect.Width = 1200, 1),
        ];
        foreach (var (change, quads) in steps)
        {
            change();
            Step();
            Assert.Equal(quads, Screen.Quads.Quads.Length);
        }
    }

    [Fact]
    public void AChangeDeepInARestingTreeIsDrawnAlsoIfMadeWhileHiddenOrAfterAMoveToAnotherParent()
    {
        var (left, right) = (Make(new UiGroup()), Make(new UiGroup()));
        var image = Make(new Image(), parent: Make(new UiGroup(), parent: left));
        // The order matters: the colour is changed while the branch is hidden, and a later colour
        // change comes after the move, to prove that the new parent hears of it.
        Action[] changes =
        [
            () => image.Transform.LocalPosition += Vector3.UnitX,
            () => image.Transform.LocalScale *= 2,
            () => left.Object.SetActive(false),
            () =>
            {
                image.Color = Color.Red;
                left.Object.SetActive(true);
            },
            () => image.Color = Color.Green,
            () => image.Object.SetParent(right.Object, keepWorldPose: false),
            () => image.Color = Color.Blue,
            () => image.Object.DestroyNow(),
        ];
        foreach (var change in changes)
        {
            Run(0.1f);
            var before = Screen.Quads.Version;
            Step();
            // A frame without a change must keep the version, or the check after the change would
            // prove nothing.
            Assert.Equal(before, Screen.Quads.Version);
            change();
            Step();
            Assert.NotEqual(before, Screen.Quads.Version);
        }
    }

    [Theory]
    [InlineData(1, 0, 0, false, true)]
    [InlineData(0.99f, 0, 0, false, false)]
    [InlineData(1, 2, 0, false, false)]
    [InlineData(1, 0, 8, false, false)]
    [InlineData(1, 0, 0, true, false)]
    public void OnlyASolidBoxOverEveryPixelHidesWhatIsBehind(float alpha, float inset, float radius, bool isOnBoard, bool hides)
    {
        Screen.PrefersBoard = isOnBoard;
        Make(new Image());
        var cover = Make(new Image { CornerRadius = radius });
        cover.Rect.Stretch(inset);
        cover.Object.Add(new UiGroup { Alpha = alpha });
        Step();

        // Only the first case drops the image behind and leaves one quad. Each other case breaks a
        // single condition: a trace of transparency, an inset edge, a rounded corner, or drawing
        // on a board.
        Assert.Equal((hides, hides ? 1 : 2), (Screen.Quads.IsOpaque, Screen.Quads.Quads.Length));
    }
}
