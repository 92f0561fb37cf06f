/*
 * Builds a keypad from a solid case, a child for each key and a text panel, and hands the code,
 * the panel and the response to each state to one component.
 */
namespace Verdane.Content.Templates;

/// <summary>A code lock on a post. Its keys are children that are named by their signs.</summary>
internal static class Keypads
{
    /// <summary>
    /// A sign names both the key's child and its mark on the case, so the two must match.
    /// </summary>
    public static Keypad Add(SceneObject root, string code)
    {
        root.AddSolid(Machines.KeypadCase);
        foreach (var (sign, cap) in Machines.KeypadKeys)
            root.Child(sign, Machines.KeypadCase.Mark(sign)).Add(cap);

        // The panel comes first because building it yields the text field that the keypad is
        // given.
        var display = root.Child("Display", Machines.KeypadCase.Mark(PropMarks.Lamp));
        display.Child("Panel").WorldPanel(0.016f, Ui.Plate(Ui.Strong().Centered().OneLine().As(out var text)));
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
