/*
 * Checks separate rules of the top-down game, each with only the objects it needs: choice of
 * target, effects on a stat, drinking, the path marker, headshots, zone exits, use input and the
 * key pad. Most tests call the rule directly and pass in any time or position. The input test
 * steps the engine instead, because it counts the frames in which a press is seen.
 */
using Verdane.Game.TopDown;

namespace Verdane.Game.Tests.TopDown;

public class TopDownRuleTests : EngineTest
{
    /// <summary>
    /// At 12 and -3 the one behind wins, being within the forcing distance of 5; at -6 it does not.
    /// At 4 and -3 both are that close, and the cone decides. At 25 the one ahead is out of range,
    /// so the one behind is taken at 6 but not at 21.
    /// </summary>
    [Theory]
    [InlineData(12, -3, "behind")]
    [InlineData(12, -6, "ahead")]
    [InlineData(4, -3, "ahead")]
    [InlineData(25, -6, "behind")]
    [InlineData(25, -21, null)]
    public void TheConeWinsUnlessSomeoneElsePressesClose(float ahead, float behind, string? chosen)
    {
        var choice = new TargetChoice(Pose.Identity, range: 20, coneDegrees: 60, forcingDistance: 5);
        choice.Offer(new SceneObject("ahead").At(0, 0, ahead).Transform);
        choice.Offer(new SceneObject("behind").At(0, 0, behind).Transform);

        Assert.Equal(chosen, choice.Best?.Object.Name);
    }

    [Fact]
    public void EffectsOnAStatRunInTurnAndOweNothingAfterAnOddDuration()
    {
        var execution = new EffectExecution();
        execution.Enqueue(new OverTimeEffect(50, 2.5f));
        execution.Enqueue(new OverTimeEffect(-10, 1));
        Assert.Equal(40, execution.ValueToCome);

        // The query is lazy: Advance runs only while the assertion walks it, so ValueToCome has to
        // be checked afterwards. OfType drops the steps that return null.
        var changes = Enumerable.Range(0, 12).Select(_ => execution.Advance(0.5f, tickTime: 1)).OfType<float>();

        // 50 over 2.5 seconds is 20 a tick, and the last half second still pays a full tick. The
        // second effect starts only after that, and nothing may remain owed.
        Assert.Equal([20, 20, 20, -10], changes);
        Assert.Equal(0, execution.ValueToCome);
    }

    /// <summary>
    /// A fifth of 10 uses is 2; a fifth of 4 is 0.8, which must give 1 and not 0.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(4, 1)]
    public void EvenASmallDrinkFills(int uses, int step) => Assert.Equal(step, TopDownWaterBarrelController.StepFor(uses, 0.2f));

    [Fact]
    public void ThePathMarkerStandsWhereTheRouteFirstGetsFarEnough()
    {
        Vector3[] route = [Vector3.Zero, new(0, 0, 10), new(0, 0, 20), new(30, 0, 20)];

        Assert.Equal(new Vector3(0, 0, 12.5f), TopDownPathIndicator.PointAhead(route, Vector3.Zero, 12.5f));
        // The first two points reach only 10, short of 12.5, so there is no place for the marker.
        Assert.Null(TopDownPathIndicator.PointAhead(route.AsSpan(0, 2), Vector3.Zero, 12.5f));
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 5, true)]
    [InlineData(0.2f, 0, false)]
    public void AHeadshotIsJudgedFromAbove(float aside, float above, bool isHeadshot)
    {
        var head = new SceneObject("Head").At(0, 1.7f, 0);
        var target = head.Add(new TopDownShootTarget { shootTargetCollider = head.Add(new CapsuleCollider { Radius = 0.3f }) });
        var judge = head.Add(new TopDownHeadshotController { shootTarget = target });

        // Height does not count, so a hit 5 above still passes. A hit 0.2 aside and 0.3 in front
        // lies about 0.36 from the head's axis, outside the radius of 0.3.
        Assert.Equal(isHeadshot, judge.IsHeadshot(new(aside, 1.7f + above, -0.3f), shooterPosition: new(0, 1.7f, -8)));
    }

    [Fact]
    public void AZoneHearsOnceOfAColliderThatVanishesInsideIt()
    {
        var collider = new SceneObject("Visitor").Add(new SphereCollider());
        var exits = 0;
        TriggerExitCaller.NotifyTriggerEnter(collider, new SceneObject("Zone"), _ => exits++);

        collider.Object.SetActive(false);
        collider.Object.SetActive(true);
        // Entry was reported once, so the second disappearance must not call back again.
        collider.Object.SetActive(false);

        Assert.Equal(1, exits);
    }

    [Fact]
    public void ATapBetweenTwoFramesIsSeenAndAPressCanBeRemembered()
    {
        var input = new SceneObject("Input").Add(new InputController());
        var framesHeld = 0;
        input.onUseInput += isHeld => framesHeld += isHeld ? 1 : 0;

        Tap();
        Assert.Equal(1, framesHeld);

        input.onUseInputStarted += () => input.ProlongUse(0.1f);
        Tap();
        // The count still includes the 1 from the first tap; 0.1 seconds adds about 6 frames at 60
        // a second.
        Assert.InRange(framesHeld, 6, 8);

        void Tap()
        {
            // Both events arrive before any frame runs, so looking only at the key's current state
            // would miss the tap.
            Inputs.Keyboard.Press(Key.K);
            Inputs.Keyboard.Release(Key.K);
            Step(20);
        }
    }

    [Fact]
    public void TheKeyPadKeepsToItsLimitAndConfirmsWhatWasTyped()
    {
        var root = new SceneObject("KeyPad").Inactive();
        var (seven, back, confirm) = (Key(FunctionalKey.None), Key(FunctionalKey.Backspace), Key(FunctionalKey.Confirm));
        var keyboard = root.Add(new TopDownKeyboardController
        {
            buttons = [seven, back, confirm],
            inputField = root.Child("Code").Add(new TextField()),
            responseText = root.Child("Response").Add(new Label()),
            textLengthLimit = 2,
        });
        var codes = new List<string>();
        keyboard.OnConfirm += codes.Add;
        root.SetActive(true);

        foreach (var key in new[] { back, confirm, seven, seven, seven, confirm, back, confirm })
            key.button.Clicked.Raise();

        // Backspace on an empty field does nothing, the third 7 exceeds the limit of 2, and
        // confirming keeps the text, so one more backspace leaves "7".
        Assert.Equal(["", "77", "7"], codes);

        KeyboardButton Key(FunctionalKey function)
        {
            var key = root.Child("Key");
            return key.Add(new KeyboardButton
            {
                function = function,
                button = key.Add(new Button()),
                label = key.Add(new Label { Text = "7" }),
            });
        }
    }
}
