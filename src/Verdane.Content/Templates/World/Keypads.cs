namespace Verdane.Content.Templates;

/// <summary>A code lock on a post, with a display large enough to be read from any height.</summary>
internal static class Keypads
{
    private const float ReadingDistance = 14;

    public static Keypad Add(SceneObject root, string code)
    {
        root.Add(Machines.Keypad);
        var display = root.Child("Display").At(0, 2, 0);
        display.Child("Panel").WorldPanel(0.016f, Ui.Plate(Ui.Strong().Centered().OneLine().As(out var text))).FacesCamera = true;
        display.Add(new ConstantSizeScaler { targetGraphic = display.Transform, targetDistance = ReadingDistance });
        return root.Add(new Keypad
        {
            code = code,
            display = display,
            displayTextField = text,
            audioSource = root.AddSpeaker(),
            keypadEffects =
            [
                new(KeypadCodeState.Idle, "", Theme.Text, null),
                new(KeypadCodeState.WrongCode, "XXXX", Theme.Danger, PropSounds.KeypadWrong),
                new(KeypadCodeState.CorrectCode, "OK", Theme.Good, PropSounds.KeypadRight),
            ],
        });
    }
}
