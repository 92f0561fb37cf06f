/*
 * Checks text from markup to typing: which tags act, how letters are placed, shrunk and cut, and
 * how a field is edited. Layout tests set up a Label and read its letters through Placed, which
 * needs no Step. Field tests click the field first, as that is what starts the typing.
 */
using CsCheck;

namespace Verdane.Engine.Tests.UI;

public class TextTests : UiTest
{
    [Theory]
    [InlineData("<color=#ff0000>a<b>b</b></color>c", "abc")]
    [InlineData("a<br>b", "a\nb")]
    [InlineData("1 < 2 > 0", "1 < 2 > 0")]
    [InlineData("<color=#12>a</color>", "<color=#12>a</color>")]
    [InlineData("<size=-5><size=><sprite=Nothing><b", "<size=-5><size=><sprite=Nothing><b")]
    public void GoodTagsActAndBadOnesShow(string text, string shown) => Assert.Equal(shown, Markup.Strip(text));

    [Fact]
    public void ColoursNestAndEscapedTextCannotCloseThem()
    {
        var label = Make(new Label { Text = $"<color=#ff0000>a<color=#0000ff>b</color>{Markup.Escape("</color>")}</color>z" }, width: 500);
        // One entry for each visible letter: a, b, the eight letters of the escaped tag, and z.
        // The escaped tag is still red, which shows that it closed nothing.
        Color?[] expected = [Color.Red, Color.Blue, .. Enumerable.Repeat(Color.Red, "</color>".Length), null];
        Assert.Equal(expected, label.Placed().Placed.ToArray().Select(letter => letter.Color));
    }

    [Fact]
    public void NoTextThrows()
    {
        var label = Make(new Label());
        // Parts of tags, numbers and characters that are hard to handle, such as half a surrogate
        // pair, are joined at random into texts of up to 40 pieces.
        string[] pieces = ["<", ">", "/", "=", "%", "color", "size", "b", "style", "#ff00ff", "999", "0", " ", "\n", "\uD800", "\0"];
        Gen.Int[0, pieces.Length - 1].Array[0, 40].Sample(picks =>
        {
            label.Text = string.Concat(picks.Select(pick => pieces[pick]));
            Assert.True(float.IsFinite(label.PreferredWidth + label.PreferredHeight));
            // One thread only, because all samples write to the same label.
            label.Placed();
        }, iter: 2000, threads: 1);
    }

    [Fact]
    public void AMissingGlyphIsABox()
    {
        Assert.Same(Glyph.Missing, Typeface.Regular.GlyphOf(0x10FFFD));
        Assert.False(Glyph.Missing.Entry.IsBlank);
    }

    [Fact]
    public void AKeyIsCalledWhatThePlayersLayoutPrintsOnItAlsoOnceThatChanges()
    {
        var label = Make(new Label { Text = "<key=M>" });
        var cap = new KeySprite(Key.M, "M0 0H24V24H0Z");
        var pictures = new HashSet<AtlasEntry>();
        // A legend is shown if the typeface can draw it, and a comma gets brackets. The last one
        // has no glyph, so the key falls back to "M" and to the first picture, which makes three
        // pictures in four rounds.
        foreach (var (legend, shown) in new[] { (null, "M"), ("Ş", "Ş"), (",", "[,]"), ("\U0010FFFD", "M") })
        {
            Inputs.Keyboard.Legends = legend is null ? [] : new Dictionary<Key, string> { [Key.M] = legend };
            Step();
            Assert.Equal(shown, string.Concat(label.Placed().Placed.ToArray().Select(letter => (char)letter.CodePoint)));
            pictures.Add(cap.Entry);
        }

        Assert.Equal(3, pictures.Count);
    }

    [Theory]
    [InlineData(1f, false)]
    [InlineData(0.8f, false)]
    [InlineData(0.3f, true)]
    public void ALineShrinksAndThenEndsInDotsButStaysInside(float room, bool isCut)
    {
        var label = Make(new Label { Text = "The quick brown fox", Wraps = false });
        // At 0.8 of its natural width the text can still shrink to fit and keeps its final x. At
        // 0.3 it cannot, so it is cut.
        label.Rect.Width = label.PreferredWidth * room;
        var last = label.Placed().Placed[^1];
        Assert.Equal((isCut, isCut), (label.Overflows, last.CodePoint != 'x'));
        Assert.True(last.Position.X + last.Advance <= label.Rect.Width + 1);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("Ann: hi", "")]
    [InlineData("", "there")]
    [InlineData("Ann: hi", "there")]
    public void ARunOfSpacesTakesNoMoreThanItsLine(string before, string after)
    {
        var label = Make(new Label { Text = before + new string(' ', 200) + after, Overflow = TextOverflow.Shrink }, width: 120);
        Assert.False(label.Overflows);
        // The label may shrink, so a line that fits is not enough: the letters must also have kept
        // their full size.
        Assert.All(label.Placed().Placed.ToArray(), letter => Assert.Equal(label.Size, letter.Size));
    }

    [Fact]
    public void AFieldEditsWithCaretSelectionAndClipboard()
    {
        var field = Make(new TextField { MaxLength = 12, Text = "one two😀" });
        var submitted = new List<string>();
        field.Submitted.Add(submitted.Add);
        Stroke(MiddleOf(field));
        // The click has selected the old text, so typing replaces it. Otherwise it would be there
        // twice, up to MaxLength.
        Inputs.Keyboard.Type("one two😀");
        Assert.Equal("one two😀", field.Text);

        // Where a French keyboard has its A.
        Inputs.Keyboard.Legends = new Dictionary<Key, string> { [Key.Q] = "A" };
        Hit(Key.LeftCtrl, Key.Q);
        Inputs.Keyboard.Type("one two😀");
        Assert.Equal("one two😀", field.Text);

        // Removes the emoji as a whole, though it takes two chars. The next chord selects the word
        // "two" for cutting.
        Hit(Key.Backspace);
        Hit(Key.LeftCtrl, Key.LeftShift, Key.Left);
        Hit(Key.LeftCtrl, Key.X);
        Assert.Equal(("one ", "two"), (field.Text, Inputs.Clipboard.Text));

        Hit(Key.Home);
        Hit(Key.LeftCtrl, Key.V);
        // The line break is dropped. "two" and "one " take 7 of 12 characters, so only the five of
        // " and " still fit between them.
        Inputs.Keyboard.Type("\n and more");
        Hit(Key.Enter);
        Assert.Equal(["two and one "], submitted);
        Assert.False(Inputs.Text.IsTyping);
    }

    [Fact]
    public void AHiddenFieldStopsTyping()
    {
        var field = Make(new TextField());
        Stroke(MiddleOf(field));
        Assert.True(Inputs.Text.IsTyping);
        field.Object.SetActive(false);
        // No step in between: hiding the field ends the typing at once.
        Assert.False(Inputs.Text.IsTyping);
    }
}
