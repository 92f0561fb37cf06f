/*
 * Checks rules of the HUD on bare components, without loading a real screen. Wheel sectors, the
 * quest checklist, the blood sprite, panel scale and the route marker are tested by one call with
 * given values. Badges, gain labels and typed text write to labels on scene objects, so those
 * tests read the label back, and where the text changes with time they advance frames through Run
 * or Step first.
 */
namespace Verdane.Game.Tests.Hud;

public sealed class HudRuleTests : EngineTest
{
    /// <summary>
    /// Angles may arrive as negative numbers: -170 is the same direction as 190 and lies between
    /// 135 and 225, while -100 is 260 and lies outside.
    /// </summary>
    [Theory]
    [InlineData(0, 45, 20, true)]
    [InlineData(0, 45, 45, false)]
    [InlineData(135, 225, 170, true)]
    [InlineData(135, 225, -170, true)]
    [InlineData(135, 225, -100, false)]
    public void ASectorExcludesItsEdgesAndWrapsAtTheBottom(int from, int to, float angle, bool isInside) =>
        Assert.Equal(isInside, new ItemWheelButtonWithAnglesData(from, to, new EquipmentSlotButton()).IsInAngle(angle));

    /// <param name="steps">x is done, - is open and waits for the one before, = is open and runs beside it.</param>
    [Theory]
    [InlineData("x-=-", 3)]
    [InlineData("---", 1)]
    [InlineData("xxx", 3)]
    [InlineData("", 0)]
    public void TheChecklistEndsBeforeTheFirstStepThatMustWait(string steps, int visible) =>
        Assert.Equal(
            Enumerable.Range(0, visible),
            QuestDescription.GetInProgressQuestSteps([.. steps.Select(step => step == 'x')], index => steps[index] != '='));

    /// <summary>
    /// The bounds differ: exactly 0.5 still shows nothing, while exactly 0.3 is already heavy. Zero
    /// lies under both thresholds and must still give no sprite.
    /// </summary>
    [Theory]
    [InlineData(0.6f, null)]
    [InlineData(0.5f, null)]
    [InlineData(0.4f, "light")]
    [InlineData(0.3f, "heavy")]
    [InlineData(0.01f, "heavy")]
    [InlineData(0, null)]
    public void BloodThickensAsHealthFallsAndGoesAtDeath(float health, string? expected)
    {
        var blood = new BloodOnScreenController
        {
            bloodEffectThresholds = [new(0.5f, new Sprite("light", Texture.White)), new(0.3f, new Sprite("heavy", Texture.White))],
        };
        Assert.Equal(expected, blood.SpriteFor(health)?.Name);
    }

    /// <summary>
    /// ScaleAt takes the squared distance, so 12 metres go in as 144.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(12, 1.088f)]
    [InlineData(20, 0.1f)]
    public void PanelsShrinkWithTheSquareOfTheirDistance(float metres, float scale) =>
        Assert.Equal(scale, new UnitInfoViewManager().ScaleAt(metres * metres), 3);

    [Fact]
    public void AClaimTooManyLeavesASiblingsBadgeAlone()
    {
        var dot = new SceneObject("Dot").Add(new NotificationViewDot { nodeText = NewLabel() });
        var menu = new NotificationNode { notificationDot = dot };
        var (first, second) = (new NotificationNode { parentNode = menu }, new NotificationNode { parentNode = menu });

        first.SetNotification(2);
        second.SetNotification(1);
        Assert.Equal("3", dot.nodeText!.Text);
        // The first node holds 2, so a claim of 5 may take no more than 2 from the menu's 3.
        // Taking all 5 would eat the sibling's 1.
        first.ClaimNotification(5);
        first.ClaimAll();
        Assert.Equal(("1", true), (dot.nodeText.Text, dot.Object.IsActive));

        menu.ClaimAll();
        // The menu's claim has already emptied its children, so this late claim must not push the
        // count below zero.
        second.ClaimNotification(1);
        Assert.Equal((0, false), (menu.Count, dot.Object.IsActive));
    }

    [Fact]
    public void GainsAreSummedUntilTheirLabelHasFaded()
    {
        var label = NewLabel();
        var gain = label.Object.Add(new NumberChangeAnimation { numberText = label, numberCanvasGroup = label.Object.Add(new UiGroup()) });

        gain.AddChangeToValue(5);
        Run(2);
        // A loss is ignored: 5 + 7 gives 12, whereas counting the -3 would give 9.
        gain.AddChangeToValue(-3);
        gain.AddChangeToValue(7);
        Assert.Equal("+12", label.Text);
        // This outlasts the fade that follows the latest gain. The next gain then starts a new
        // sum, so the label reads +1 and not +13.
        Run(2.6f);
        Assert.Equal(0, gain.numberCanvasGroup.Alpha);
        gain.AddChangeToValue(1);
        Assert.Equal("+1", label.Text);
    }

    [Fact]
    public void TypingNeverShowsHalfATagAndOnlyTheLatestTextFinishes()
    {
        var typewriter = new SceneObject("Typewriter").Add(new TypewriterEffect { description = NewLabel() });
        var finished = 0;
        typewriter.OnFinish += () => finished++;
        // This text is replaced after 0.2 seconds, before it is complete, so it must not raise
        // OnFinish later.
        typewriter.StartEffect("Never seen whole");
        Run(0.2f);

        var shown = new List<string>();
        typewriter.StartEffect("a<b>c");
        // The text is recorded before each step, so the list begins with the empty label that
        // StartEffect leaves.
        for (var frame = 0; frame < 90; frame++, Step())
            shown.Add(typewriter.description.Text);

        // Distinct folds the frames in which nothing changed. A half-typed tag such as "a<" would
        // remain as an extra entry and fail the comparison.
        Assert.Equal(["", "a", "a<b>", "a<b>c"], shown.Distinct());
        Assert.Equal(1, finished);
    }

    [Fact]
    public void ThePathMarkerStandsWhereTheRouteFirstGetsFarEnough()
    {
        // The legs are 10, 10 and 30 long, so 12.5 is reached 2.5 into the second one. The slice
        // below ends at 10, short of the distance, and gives null.
        Vector3[] route = [Vector3.Zero, new(0, 0, 10), new(0, 0, 20), new(30, 0, 20)];

        Assert.Equal(new Vector3(0, 0, 12.5f), MarkerPlaces.PointAhead(route, Vector3.Zero, 12.5f));
        Assert.Null(MarkerPlaces.PointAhead(route.AsSpan(0, 2), Vector3.Zero, 12.5f));
    }

    private static Label NewLabel() => new SceneObject("Label").Add(new Label());
}
