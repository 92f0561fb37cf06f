/*
 * Tests interface pieces: clock text, nicknames, two keyboards, HUD layout, a cooldown button and
 * screens placed before the eyes. The layout tests assemble their tree under an inactive root,
 * activate it and take two steps before they measure, since sizes and places are needed by then.
 * Tests with timing run the scene between actions and compare what was recorded.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.UI;

public class WidgetTests : EngineTest
{
    /// <summary>
    /// Hours come as a fraction: 13.5 is half past one in the afternoon, and 0.25 is a quarter past
    /// midnight, which the 12-hour clock writes as 12:15 AM. Noon is 12 PM. The interpolation puts
    /// a space before the half of the day, so the 24-hour text ends in one.
    /// </summary>
    [Theory]
    [InlineData(13.5f, TimeFormatType._12H, "01:30 PM")]
    [InlineData(0.25f, TimeFormatType._12H, "12:15 AM")]
    [InlineData(12f, TimeFormatType._12H, "12:00 PM")]
    [InlineData(13.5f, TimeFormatType._24H, "13:30 ")]
    public void TheClockReadsInBothFormats(float hours, TimeFormatType format, string expected) =>
        Assert.Equal(expected, $"{TimeConverter.ConvertFloatToTime(hours, format, out var half)} {half}");

    /// <summary>
    /// The length rows lie next to the limits: two characters are one too few, thirteen one too
    /// many. A trailing line break is refused as well, though the name has only six characters with
    /// it, and the complaint is then the one about length.
    /// </summary>
    [Theory]
    [InlineData("Robin7", "")]
    [InlineData("a b", "spaces")]
    [InlineData("<b>Bob", "special")]
    [InlineData("Al", "between 3 and 12")]
    [InlineData("Bartholomew13", "between 3 and 12")]
    [InlineData("Robin\n", "between 3 and 12")]
    public void NicknamesAreShortRunsOfLettersAndDigits(string nickname, string complaint)
    {
        var validator = new NicknameValidator();
        Assert.Equal(complaint == "", validator.ValidateNick(nickname));
        Assert.Contains(complaint, validator.ErrorMessage);
    }

    [Fact]
    public void AnAccentIsTypedOnOneLetterAndKeepsItsCase()
    {
        var root = new SceneObject("Keyboard");
        var keyboard = root.Add(new OnScreenKeyboard());
        var typed = "";
        keyboard.KeyClicked += letter => typed += letter;
        var (n, u) = (Key("n"), Key("u"));

        // The accent is spent by the first letter, so n n gives ñ and then n. The change of case
        // lasts: after both toggles, u u gives Ú and then U.
        keyboard.ToggleAccents();
        keyboard.Press(n);
        keyboard.Press(n);
        keyboard.ToggleAccents();
        keyboard.ToggleCase();
        keyboard.Press(u);
        keyboard.Press(u);
        Assert.Equal("ñnÚU", typed);

        TypeButton Key(string letter)
        {
            var key = root.Child(letter);
            return key.Add(new TypeButton { label = key.Add(new Label { Text = letter }) });
        }
    }

    /// <param name="x">From the middle of the screen, on which a bar hangs down from the top edge.</param>
    [Theory]
    [InlineData(0, 80, 0, -24)]
    [InlineData(0, 200, -104, 0)]
    [InlineData(230, 180, 0, 0)]
    public void ALabelGetsOutFromUnderAFixedPartTheShortestWayThatStaysOnTheScreen(float x, float barHeight, float right, float up)
    {
        var root = new SceneObject("Hud").Inactive();
        root.Hud(0, Ui.Box(Color.White).Sized(100, barHeight).Docked(Dock.Top, 0).As(out var bar), Ui.Box(Color.White).As(out var off).Hidden());
        root.SetActive(true);
        Step(2);

        // The label lies 60 to 100 below the top edge. A bar of 80 overlaps it by 20, and moving
        // down 24 leaves a gap of 4. Under a bar of 200 the way down would be 144, so it goes 104
        // left, its width plus the gap; 104 up would leave the screen. At 230 to the side nothing
        // overlaps. The hidden box is passed too and must not count.
        var label = new Rect(Display.Width / 2 - 50 + x, Display.Height - 100, 100, 40);
        Assert.Equal(new Vector2(right, up), label.WayClearOf([off.Rect, bar.Rect], new Rect(Vector2.Zero, Display.Size)));
    }

    [Fact]
    public void AMovedHudElementKeepsItsWholeOffsetAndStaysOnTheScreen()
    {
        var root = new SceneObject("Hud").Inactive();
        root.Hud(0, Ui.Box(Color.White).Sized(100).Docked(Dock.Center).As(out var box));
        var element = box.Object.Add(new DraggableUIElement());
        root.SetActive(true);
        Step(2);

        // Two moves in a row must add up exactly, so what is read back is the whole offset and not
        // just the last move.
        element.OffsetPosition += new Vector2(30, 0);
        element.OffsetPosition += new Vector2(30, 10);
        Assert.Equal(new Vector2(60, 10), element.OffsetPosition);
        // Far more than the screen is wide: the box stops with its right edge on the edge of the
        // display.
        element.OffsetPosition = new Vector2(5000, 0);
        Assert.Equal(Display.Width, box.Rect.ToScreen(Vector2.One).X, 0.5f);
    }

    [Fact]
    public void AColumnIsAsLongAsItsVisibleChildrenWhenItsGroupFadesIn()
    {
        var root = new SceneObject("Film").Inactive();
        var column = Ui.Column(Bar(), Bar(), Bar().Hidden()).Gap(10).Pad(3).Docked(Dock.Top).Group(out var group);
        // The column no longer fits its own height, which leaves that to the adjuster added below.
        column.Rect.Sizing = column.Rect.Sizing with { FitsHeight = false };
        root.Hud(0, column.With(new LayoutSizeToContentAdjuster { thisLayout = column }));
        root.SetActive(true);
        Step(2);
        // Two bars of 40, one gap of 10 and padding of 3 at both ends make 96; the hidden bar adds
        // neither height nor gap. With the third shown it is 120 + 20 + 6 = 146.
        Assert.Equal(96, column.Rect.Height);

        column.Object.Children[2].SetActive(true);
        group.Alpha = 0.5f;
        Step(2);
        Assert.Equal(146, column.Rect.Height);

        static Image Bar() => Ui.Box(Color.White).Sized(40);
    }

    /// <summary>
    /// The second press comes 0.7 after the first and is refused, the third comes at 0.8 and
    /// counts. The refused press must not start the rest anew, or the third would be refused too.
    /// </summary>
    [Fact]
    public void ACooldownButtonActsOnceUntilItHasRested()
    {
        var clicks = 0;
        var owner = new SceneObject("Eat");
        var button = owner.Add(new ButtonWithCooldown { fillImage = owner.Add(new Image()) }).OnClick(() => clicks++);
        Run(0.5f);
        button.Submit();
        Run(0.7f);
        button.Submit();
        Assert.Equal(1, clicks);
        Run(0.1f);
        button.Submit();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void AScreenInFrontOfThePlayerFollowsOnlyAWideTurnAndAsksToCloseWhenLeftBehind()
    {
        // The placer is not handed a camera, so this one carries the main camera's tag.
        var eye = new SceneObject("Eye") { Tag = Camera.MainTag }.Add(new Camera()).Transform;
        var placer = new SceneObject("Screen").Add(new InFrontPlayerGUIPositionController { isFollowingPlayer = true });
        var requests = new List<bool>();
        placer.OnStateChangeRequest += requests.Add;
        placer.Place(null);
        Run(1);

        // Turning by 20 leaves the screen where it was; turning to 40 brings it round to 40, give
        // or take 5 degrees.
        foreach (var (looksAt, screenAt) in new[] { (20, 0), (40, 40) })
        {
            eye.Rotation = Quaternion.FromYaw(looksAt);
            Run(1);
            Assert.Equal(screenAt, placer.Transform.Position.Yaw, tolerance: 5f);
        }

        // Stepping 1.6 aside without turning leaves the screen behind. A single false is expected,
        // so the turns before asked for nothing and the request is not repeated while the distance
        // lasts.
        eye.Position = Vector3.Right * 1.6f;
        Run(1);
        Assert.Equal([false], requests);
    }

    [Fact]
    public void TheHudOfAHeadsetStaysInViewHoweverQuicklyTheHeadTurns()
    {
        var eyes = new SceneObject("Eyes") { Tag = Camera.MainTag }.Add(new Camera());
        var visor = new SceneObject("Visor").Add(new HudVisor());
        visor.Object.Add(new InFrontPlayerGUIPositionController { isFollowingPlayer = true });
        Run(1);
        eyes.Transform.Rotation = Quaternion.FromEuler(50, 90, 0);
        Step();
        // One frame after a sudden turn, the visor may trail the eyes by up to 8 degrees. The
        // lower bound of 1 shows that it does trail and is not fixed rigidly to the head.
        Assert.InRange(Vector3.Angle(eyes.Transform.Forward, visor.PlaceBefore(eyes).Forward), 1, 8);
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

        // Backspace and confirm come first, while nothing is typed, and must do no harm. Of three
        // sevens the limit keeps two. Confirming does not clear the field, so one backspace
        // afterwards leaves a single 7 for the last confirm.
        foreach (var key in new[] { back, confirm, seven, seven, seven, confirm, back, confirm })
            key.button.Clicked.Raise();

        Assert.Equal(["", "77", "7"], codes);

        // The keys all carry the label 7, so it is the function alone that keeps backspace and
        // confirm from typing it.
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
