/*
 * Exercises the widget kit without a game build, on the screens of WidgetShowcase or, for the
 * audit, on one declared on the spot. The tests cover glyph storage, layout at several screen
 * sizes, answers to each kind of input, clicks that must be refused and the wording of layout
 * faults. Show wraps a build action in a template and returns the instance, which a test keeps if
 * it has to search it or destroy it before the next screen.
 */
using static Verdane.Content.Screens.Ui;

namespace Verdane.Scenarios;

public class WidgetScenarios
{
    private static readonly GameSetup Bare = new() { Build = null };

    [Fact]
    public Task WhateverStrangersWriteTheGamesOwnShapesFindRoom() => Scenario.Run(Bare, game =>
    {
        const int firstIdeograph = 0x4E00;
        // Asks for 5000 ideographs, U+4E00 to U+6187, in the regular face; reading Entry is what
        // requests the glyph, so the result is dropped. After that flood a first bold letter must
        // still get a picture that is not blank.
        for (var character = firstIdeograph; character < firstIdeograph + 5000; character++)
            _ = Typeface.Regular.GlyphOf(character).Entry;

        Assert.False(Typeface.Bold.GlyphOf('A').Entry.IsBlank);
        return Task.CompletedTask;
    });

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1440)]
    [InlineData(2400, 1080)]
    public Task EveryWidgetFitsTheScreen(int width, int height) => Scenario.Run(Bare with { Width = width, Height = height }, async game =>
    {
        new SceneObject("Camera").Add(new Camera { Backdrop = Backdrop.Sky });
        var menu = Show(WidgetShowcase.Menu);
        // The width in the name keeps the pictures of the three screen sizes apart.
        await game.CheckScreen($"widgets-{Display.Width}");
        await game.TypeInto("Name", "Ranger Rick");
        await game.Click("Region");
        await game.Press(Key.Down);
        await game.CheckScreen($"drop-down-{Display.Width}");
        await game.Press(Key.Escape);
        await game.Click("Name");
        // Selects text by keyboard in the field that was just clicked, then rests the pointer on
        // the close button, so that one picture holds both a selection and a tooltip.
        await game.Press(Key.LeftCtrl, Key.LeftShift, Key.Left);
        await game.Hover("Close");
        await game.UntilShown("Back to the island");
        await game.CheckScreen($"editing-{Display.Width}");
        menu.DestroyNow();

        var icons = Show(WidgetShowcase.AllIcons);
        await game.CheckScreen($"icons-{Display.Width}");
        icons.DestroyNow();

        var pictures = Show(WidgetShowcase.Pictures);
        await game.CheckScreen($"pictures-{Display.Width}");
        pictures.DestroyNow();

        // The earlier screens were destroyed before the next was shown, so that they would not
        // overlap. These stay up together, since the dialog has to be checked on top of a HUD.
        Show(WidgetShowcase.Hud);
        Show(WidgetShowcase.Signs);
        await game.CheckScreen($"hud-{Display.Width}");
        Show(WidgetShowcase.Question);
        await game.CheckScreen($"dialog-{Display.Width}");
    });

    [Fact]
    public Task ControlsAnswerMouseFingersKeysAndGamepad() => Scenario.Run(Bare, async game =>
    {
        var menu = Show(WidgetShowcase.Menu);
        // Music starts at 0.7. The drag runs on past the left end, where the value must stop at
        // exactly 0.
        await game.DragControl("Music", new Vector2(-500, 0));
        Assert.Equal(0, Find<Slider>("Music").Value);

        await game.TapControl("Always speak");
        Assert.True(Find<Toggle>("Always speak").IsOn);

        await game.Click("Region");
        await game.Click("Asia");
        Assert.Equal("Asia", Find<DropDown>("Region").Text);

        // A tap beside the open list closes it, and counts where it lands.
        var speech = Find<Toggle>("Always speak");
        await game.Click("Region");
        // The toggle was switched on above, so finding it off again proves that the tap reached
        // it, while IsOpen shows that the same tap closed the list.
        await game.TapAt(speech.Rect.ToScreen(new Vector2(0.5f)));
        await game.Frames();
        Assert.False(speech.IsOn || Find<DropDown>("Region").IsOpen);
        await game.Click("Region");
        await game.Click("Asia");

        await game.Press(GamepadButton.South);
        Assert.False(Find<DropDown>("Region").IsOpen);
        // Oceania comes right after Asia in the list, so these four presses together must open it,
        // move down by one entry and choose. The pause lets each press take effect before the
        // next.
        foreach (var button in new[] { GamepadButton.Down, GamepadButton.South, GamepadButton.Down, GamepadButton.South })
        {
            await game.Press(button);
            await game.Seconds(0.3f);
        }

        Assert.Equal("Oceania", Find<DropDown>("Region").Text);

        var cells = Find<RecyclingList>("CellGrid");
        var onCells = await game.FingerDown(cells.Rect.ToScreen(new Vector2(0.5f)));
        var onSlider = await game.FingerDown(await game.Reach("Music"));
        // Two fingers move at the same time, and each control must follow its own: the grid
        // scrolls by more than 100 of the 150 pixels, and the slider goes from 0 to its end at 1.
        await Task.WhenAll(game.SlideFinger(onCells, new Vector2(0, 150)), game.SlideFinger(onSlider, new Vector2(300, 0)));
        await Task.WhenAll(game.FingerUp(onCells), game.FingerUp(onSlider));
        Assert.True(cells.Scroll > 100 && Find<Slider>("Music").Value == 1);

        // The field holds 16 characters, so the text is cut to "<b>A name that i". The tag counts
        // as three of them and is shown as typed, not read as markup.
        await game.TypeInto("Name", "<b>A name that is much too long", submit: true);
        Assert.True(game.Shows("<b>A name that i") && !Inputs.Text.IsTyping);

        await game.TypeInto("Search", "ni");
        // Text that is still being composed is displayed after what was typed, "ni" and "ño"
        // giving "niño", but it must not enter the field's value yet.
        Inputs.Text.Compose("ño");
        await game.UntilShown("niño");
        Assert.Equal("ni", Find<TextField>("Search").Text);

        await game.Click("Quality/Next");
        await game.Click("Reset");
        Assert.True(Find<Button>("Reset").HasFocus);

        // Single makes a control's name and type unique within the menu: a second match would
        // throw here and not quietly pick one.
        T Find<T>(string name)
            where T : Component => menu.GetAllInChildren<T>().Single(control => control.Object.Name == name);
    });

    [Fact]
    public Task WhatAPlayerCouldNotClickFails() => Scenario.Run(Bare, async game =>
    {
        Show(WidgetShowcase.Menu);
        // Repair is disabled in the showcase, Nowhere does not exist, and Crafting is a working
        // tab until the question is laid over it. Hence the question may only be shown before the
        // last check.
        await Fails("Repair", "is not interactable");
        await Fails("Nowhere", "is not on the screen");
        Show(WidgetShowcase.Question);
        await Fails("Crafting", "is covered");

        // Click keeps trying until its time runs out and gives the reason in the exception. As
        // each of these must fail, a short limit of 0.2 seconds saves waiting.
        async Task Fails(string control, string reason) =>
            Assert.Contains(reason, (await Assert.ThrowsAsync<TimeoutException>(() => game.Click(control, timeout: 0.2f))).Message);
    });

    [Fact]
    public Task TheAuditNamesEachKindOfFault() => Scenario.Run(Bare, async game =>
    {
        // Each fault is planted once: a text that is not wrapped in Literal, words in a box 60
        // wide, a button pushed 30 past the left edge, and two buttons only 70 apart.
        // Assert.Collection wants exactly four faults in this order, so an extra or swapped one
        // fails too.
        Show(root => root.Screen(0,
            Ui.Text("No_Such_Text"),
            Ui.Strong(Literal("Far too many words for so small a box")).Width(60),
            Ui.Button(Literal("Lost")).Docked(Dock.Left, -30),
            Ui.Button(Literal("Under")).Docked(Dock.Top),
            Ui.Button(Literal("Over")).Docked(Dock.Top).Shifted(70, 0)));
        await game.Frames(2);
        Assert.Collection(LayoutAudit.Faults(),
            fault => Assert.Contains("raw text key", fault),
            fault => Assert.Contains("does not fit", fault),
            fault => Assert.Contains("off the screen", fault),
            fault => Assert.Contains("overlap", fault));
    });

    private static SceneObject Show(Action<SceneObject> build) => new Template("Showcase", build).Instantiate();
}
