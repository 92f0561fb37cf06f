/*
 * Builds value controls from plain shapes and labels, and adds each control to the object of the
 * row or layers around them. The visuals come first and are then handed to the control or captured
 * in a callback, so that they can follow its value. Switch and Checkbox share Flipping, while
 * DropDown and TextField get their common frame from InField. Setting takes a finished control and
 * puts it into a form line. The current front end supplies the slider and adds to text fields.
 */
namespace Verdane.Content.Screens;

/// <summary>The controls that hold a value.</summary>
public static class FieldWidgets
{
    private const float FieldWidth = 240;

    extension(Ui)
    {
        /// <summary>A line of a form: its name, and its control at the right.</summary>
        public static StackLayout Setting(Caption name, Component control)
        {
            // Only a control without a width of its own gets the common one: a Switch keeps its
            // 52, while a Slider, which has just a minimum, becomes 240 wide.
            if (UiRect.Of(control.Object).Sizing.Width is null)
                control.Width(FieldWidth);

            return Ui.Row(Ui.Text(name).Grow(), control.Named(name.Value ?? control.Object.Name))
                .Named("Setting").Pad(new Edges(14, 4, 8, 4)).MinHeight(48).Filled(Theme.Card);
        }

        public static Toggle Switch()
        {
            var track = Ui.Box(Color.White).Rounded().Sized(44, 24).Bordered(Theme.Line);
            var knob = Ui.Circle(Theme.Text, 18).Floating();
            // The knob travels from -10 to 10 about the track's middle. At either end it reaches
            // 10 + 9 = 19 of the track's half width of 22, which leaves the same 3 units as above
            // and below it.
            return Flipping("Switch", track.Holding(knob), on =>
            {
                track.Color = Color.Mix(Color.Hex(0x3A464D), Theme.Accent, on);
                knob.Rect.Offset = new Vector2(Scalar.Mix(-10, 10, on), 0);
            }).Width(52).Along(Align.Center).Do(toggle => toggle.AddLook(track, new StateColors(Color.White)));
        }

        public static Toggle Checkbox(Caption caption = default)
        {
            var box = Ui.Box(Theme.Well).Rounded(4).Sized(22).Bordered(Theme.Line.WithAlpha(0.3f));
            var tick = Ui.Icon(Icons.Check, 16).Colored(Theme.OnAccent).Floating();
            var toggle = Flipping(caption.Value ?? "Checkbox", box.Holding(tick), on =>
                (box.Color, tick.Alpha) = (Color.Mix(Theme.Well, Theme.Accent, on), on));
            // The label joins the row after Flipping has built it, so it stands to the right of
            // the box and a click on it counts for the toggle too.
            var label = Ui.Text(caption);
            toggle.AddLook(label, new StateColors(Color.White * 0.9f, Color.White));
            return toggle.Holding(label);
        }

        public static Slider Slider(float min = 0, float max = 1, bool wholeNumbers = false)
        {
            var filling = Ui.Box(Color.White).Named("Filling").Stretched();
            var knob = Ui.Circle(Color.White, 18).Named("Knob").Floating().Do(image => image.Shadow = 4);
            var track = Ui.Box(Color.Hex(0x3A464D)).Named("Track").Height(6).Holding(filling, knob);
            var slider = FrontEnd.Current.Screens.NewSlider();
            (slider.Min, slider.Max, slider.WholeNumbers, slider.Filling, slider.Knob) = (min, max, wholeNumbers, filling, knob.Rect);
            slider.AddLook(filling, new StateColors(Theme.Accent, Disabled: Theme.Faint));
            slider.AddLook(knob, new StateColors(Theme.Text * 0.92f, Color.White, Disabled: Theme.Muted));
            // The padding of 9 is the knob's radius, so the knob stays inside the widget at both
            // ends. The height of 32 gives the pointer more to hit than the 6 units of the track.
            return Ui.Layers(track).Named("Slider").Pad(9, 0).MinWidth(140).Object.Add(slider).Height(32);
        }

        /// <summary>A value between a previous and a next button.</summary>
        public static StepperParts Stepper(Sprite? less = null, Sprite? more = null)
        {
            // The size of 34 sets the icon to 17; widening the button to 46 afterwards enlarges
            // only the area to press.
            var previous = Ui.IconButton(less ?? Icons.Left, ButtonStyle.Quiet, 34).Width(46).Named("Previous");
            var next = Ui.IconButton(more ?? Icons.Right, ButtonStyle.Quiet, 34).Width(46).Named("Next");
            var value = Ui.Strong().Centered().Grow();
            return Ui.Row(previous, value, next).Named("Stepper").Gap(Theme.Tight).Pad(3).MinWidth(160)
                .Filled(Theme.Well).Bordered(Theme.Line)
                .Object.Add(new StepperParts(previous, value, next));
        }

        /// <summary>Its options are finished texts, not keys.</summary>
        public static DropDown DropDown(params string[] options)
        {
            var caption = Ui.Text().OneLine().Grow();
            var rows = Ui.Scroll().Gap(2);
            var elsewhere = new ClickPointOnField();
            // Reaches 4000 units beyond the list on every side, so that a click outside the
            // options lands here and closes them.
            var backdrop = Ui.Cover(Color.Clear).Stretched(-4000).Do(image => image.CatchesPointer = true)
                .With(new UiRaycastPassthrough()).With(elsewhere);
            // The list has a canvas of its own with order 10, to lie over the widgets that follow
            // the field. Its panel is made opaque so that they don't show through. At 34 a row and
            // gaps of 2, seven rows take 250 of the 270 units inside the padding; an eighth makes
            // the list scroll.
            var list = Ui.Layers(backdrop, Ui.Panel(rows).Pad(5).Colored(Theme.Panel.WithAlpha(1))).Named("Options").MaxHeight(280)
                .Stretched().With(new UiCanvas { Order = 10 }).Hidden();
            (list.Rect.AnchorMax, list.Rect.Pivot) = (Vector2.UnitX, new Vector2(0.5f, 1));

            // AddRow is set before SetOptions is called, so the control can make rows from the
            // moment it has options.
            var dropDown = new DropDown { Caption = caption, List = list.Rect, AddRow = AddRow };
            elsewhere.onClick += _ => dropDown.Close();
            dropDown.SetOptions(options);
            dropDown.AddLook(caption, ButtonStyle.Field.Ink);
            return InField(dropDown, caption, Ui.Icon(Icons.Down, 14).Colored(Theme.Muted), list).Named("DropDown");

            Button AddRow(string text) => Ui.Button(Ui.Literal(text), style: ButtonStyle.Quiet).Along(Align.Start).Pad(8, 0).Height(34)
                .Do(row => rows.Content.Holding(row));
        }

        public static TextField TextField(Caption placeholder = default, int maxLength = 0, Sprite? icon = null)
        {
            var selection = Ui.Box(Theme.Accent.WithAlpha(0.35f)).Named("Selection").Rounded(2);
            var hint = Ui.Text(placeholder).OneLine().Colored(Theme.Faint).Stretched();
            var (line, caret) = (Ui.Text(), Ui.Box(Theme.Accent).Named("Caret"));
            // The field places these three itself, so they float outside any layout. The new
            // Sizing also drops the fitting to content that Ui.Widget gave them.
            foreach (var placedByField in new UiVisual[] { selection, line, caret })
                placedByField.Rect.Sizing = new Sizing { Floats = true };

            var field = new TextField { MaxLength = maxLength, View = new TextFieldView(line, hint, caret, selection) };
            var picture = icon is null ? null : Ui.Icon(icon, 16).Colored(Theme.Muted);
            // The selection comes first to lie behind the text, and the caret last to lie over it.
            // The mask cuts off text that is longer than the field.
            InField(field, picture, Ui.Area(selection, hint, line, caret).Masked().Grow()).Named(placeholder.Value ?? "TextField");
            // Comes last, when the field already sits on its finished object and can be extended
            // there.
            FrontEnd.Current.Screens.AddToField(field);
            return field;
        }
    }

    /// <summary>
    /// Children may be null, as the picture of a text field without an icon is. The control goes
    /// onto the row's own object, so the whole frame belongs to it.
    /// </summary>
    private static T InField<T>(T control, params Component?[] children)
        where T : Control =>
        ButtonStyle.Field.Dress(Ui.Row(children).Pad(12, 0).Gap(8).Height(Theme.ControlHeight).MinWidth(180).Object.Add(control));

    /// <summary>
    /// The callback gets how far the toggle is on, from 0 to 1, and must set the whole look for
    /// that value; halfway, a switch's knob is at offset 0.
    /// </summary>
    private static Toggle Flipping(string name, Component face, Action<float> show)
    {
        var toggle = new Toggle { Feedback = Ui.PlayClick };
        return Ui.Row(face).Named(name).Object.Add(toggle).MinHeight(30).With(new ToggleMotion(toggle, show));
    }
}
