namespace Verdane.Content.Screens;

/// <summary>The pieces of a stepper, for the game's components to be wired to.</summary>
public sealed class StepperParts(Button previous, Label value, Button next) : Component
{
    public Button Previous => previous;

    public Label Value => value;

    public Button Next => next;
}
