/*
 * Checks how rectangles get their size and place, and that a layout change leads to a new drawing
 * while a resting screen is left alone. Rectangles are built under the test screen, mostly with
 * Make, and Step runs layout and drawing for a frame. Expected sizes are in layout units; ToScreen
 * gives window pixels, which are the same only when the window is 720 high.
 */
namespace Verdane.Engine.Tests.UI;

public class LayoutTests : UiTest
{
    [Fact]
    public void WhatIsLaidOutAtOnceIsStillDrawnAgain()
    {
        var label = Make(new Label { Text = "2" });
        Step();
        var drawn = Screen.DrawOrder.Version;

        label.Text = "1";
        // Laying out here leaves the next frame no layout work to do, but it must not swallow the
        // news that the label needs drawing.
        label.Rect.LayOutNow();
        Step();
        Assert.NotEqual(drawn, Screen.DrawOrder.Version);
    }

    [Fact]
    public void RectanglesFollowTheWindowAndTheirTransforms()
    {
        var frame = Make(new UiRect()).Stretch(new Edges(10, 20, 30, 40));
        var corner = Make(new UiRect(), parent: frame).Pin(Vector2.One, new Vector2(-5));
        // At a height of 1440 a unit is 2 pixels, so the edge of 30 and the pin of 5 make 70
        // across, and 20 and 5 make 50 the other way.
        Assert.Equal(new Vector2(2560 - 70, 1440 - 50), corner.ToScreen(Vector2.One));

        corner.Transform.Position += new Vector3(-100, 0, 0);
        Display.Size = new Vector2(1600, 720);
        Step();
        Assert.Equal(new Vector2(1560, 660), frame.Size);
        // The move of 100 pixels was made at 2 pixels a unit and is kept as 50 units, which with
        // the pin of 5 gives 55 at the new scale of 1.
        Assert.Equal(new Vector2(1600 - 30 - 55, 720 - 25), corner.ToScreen(Vector2.One));
    }

    // A positive number is a fixed width, a negative one a share of the spare room.
    [Theory]
    [InlineData(new[] { 100f, 50 }, new[] { 100f, 50 })]
    [InlineData(new[] { 100f, -1, -3 }, new[] { 100f, 75, 225 })]
    [InlineData(new[] { 600f, 200 }, new[] { 300f, 100 })]
    public void ARowSharesItsWidth(float[] asked, float[] expected)
    {
        // Padding leaves 400. In the second case 100 is fixed and the other 300 is split one to
        // three, into 75 and 225; in the third the wishes add up to 800, so each is halved.
        var row = Make(new StackLayout { Padding = 10 }, width: 420);
        var children = asked.Select(wish => row.Object.Child("Child").Add(
            new UiRect { Sizing = wish > 0 ? new Sizing { Width = wish } : new Sizing { Grow = -wish } })).ToList();
        Step();
        Assert.Equal(expected, children.Select(child => MathF.Round(child.Width)));
    }

    [Fact]
    public void ACrowdedRowWrapsItsLongTextAndGrowsItsColumn()
    {
        var column = Make(new StackLayout { Axis = Axis.Vertical, Gap = 5 }, width: 300);
        column.Rect.Sizing = new Sizing { Width = 300, FitsHeight = true };
        var row = column.Object.Child("Row").Add(new StackLayout());
        var name = row.Object.Child("Name").Add(new Label { Text = "Name" });
        var story = row.Object.Child("Story").Add(new Label { Text = "Short" });
        var footer = Make(new UiRect(), parent: column);
        Step();
        var oneLine = column.Rect.Height;

        story.Text = string.Join(' ', Enumerable.Repeat("lengthy", 20));
        Step();
        // The short name keeps its full width, and the long story takes the whole squeeze by
        // wrapping.
        Assert.Equal(name.PreferredWidth, name.Rect.Width, 0.1f);
        Assert.False(story.Overflows);
        Assert.True(column.Rect.Height > oneLine + 40);

        footer.Object.SetActive(false);
        Step();
        // A hidden child takes its gap with it, or the column would be 5 too high.
        Assert.Equal(story.PreferredHeight, column.Rect.Height);
    }

    [Fact]
    public void RectanglesInsideAPlainObjectAreStillDrawn()
    {
        // The pool has no rectangle of its own, and the marker is added after a frame has settled,
        // so the screen must notice it through a plain object.
        var pool = Screen.Object.Child("Pool");
        Step();
        pool.Child("Marker").Add(new Image()).Rect.Size = new Vector2(10);
        Step();
        Assert.Equal(1, Screen.Quads.Quads.Length);
    }

    [Fact]
    public void OnlyAChangeRepaints()
    {
        var group = Make(new UiGroup { Alpha = 0.5f });
        group.Object.Add(new UiGroup { Alpha = 0.5f });
        var image = Make(new Image(), parent: Make(new UiGroup { Alpha = 0.5f }, parent: group));
        Step();
        var version = Screen.Quads.Version;
        Step(3);
        // Alphas multiply down the tree, including two groups on one object: 0.5 * 0.5 * 0.5 =
        // 0.125.
        Assert.Equal((version, 0.125f), (Screen.Quads.Version, Screen.Quads.Quads[0].Top.A));

        image.Object.Destroy();
        Step(2);
        Assert.True(Screen.Quads.Quads.IsEmpty);
    }
}
