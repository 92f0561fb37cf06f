namespace Verdane.Engine.Input;

/// <summary>Carries control changes to the enabled actions, in the order they were enabled.</summary>
internal static class ActionRouter
{
    // Replaced and never changed, since listeners enable and disable actions while it is being walked.
    private static BoundAction[] enabled = [];

    public static int Frame { get; private set; }

    /// <summary>Fixed at the start of a frame, so the key that closes a text field does not also act in the game.</summary>
    public static bool MutesKeys { get; private set; }

    public static bool Mutes(InputControl control) => control.IsTaken || (MutesKeys && control.Device == Inputs.Keyboard);

    public static bool Contains(BoundAction action) => Array.IndexOf(enabled, action) >= 0;

    public static bool Add(BoundAction action)
    {
        if (Contains(action))
            return false;

        enabled = [.. enabled, action];
        return true;
    }

    public static bool Remove(BoundAction action)
    {
        var before = enabled.Length;
        enabled = Array.FindAll(enabled, other => other != action);
        return enabled.Length < before;
    }

    public static void Reset()
    {
        enabled = [];
        MutesKeys = false;
        Inputs.ControlChanged += OnControlChanged;
        Inputs.ConnectionChanged += OnConnectionChanged;
    }

    public static void BeginFrame()
    {
        Frame++;
        var beganTyping = Inputs.Text.IsTyping && !MutesKeys;
        MutesKeys = Inputs.Text.IsTyping;
        foreach (var action in enabled)
        {
            if (beganTyping)
                action.Abort(static binding => binding.Control?.Device == Inputs.Keyboard);

            if (action.NeedsFirstLook)
            {
                action.NeedsFirstLook = false;
                action.Evaluate(null);
            }
        }
    }

    /// <summary>A stick that still leans when it is free again counts at once, and a button only when it is pressed anew.</summary>
    public static void OnTakenOrFreed(InputControl control)
    {
        Predicate<ActionBinding> isDriven = binding => binding.Control == control;
        foreach (var action in enabled)
        {
            action.Abort(isDriven);
            if (action.Kind == ActionKind.Value)
                action.Evaluate(null);
        }
    }

    private static void OnControlChanged(InputControl control)
    {
        if (Mutes(control))
            return;

        foreach (var action in enabled)
            action.Evaluate(control);
    }

    private static void OnConnectionChanged(InputDevice device)
    {
        foreach (var action in enabled)
            action.Resolve();
    }
}
