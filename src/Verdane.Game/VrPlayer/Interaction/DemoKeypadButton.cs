using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A key of a keypad, which only the player's own fingers can press.</summary>
public sealed class DemoKeypadButton : PLMPhysicsButton
{
    [Wired] internal Keypad keypad;
    internal char key;
    internal KeypadButtonType keypadButtonType;

    public char Key => key;

    public KeypadButtonType KeyButtonType => keypadButtonType;

    /// <summary>Whether something other than the player's own hand touched it last.</summary>
    public bool UsageLocked { get; private set; }

    protected override void OnCreate()
    {
        ConnectedBody = Object.Parent?.GetInParents<Body>();
        base.OnCreate();
    }

    protected override void OnContactEnter(in Contact contact) =>
        UsageLocked = contact.Other.GetInParents<PLMHandGrabber>() is not { IsMine: true };

    protected override void OnButtonDown()
    {
        base.OnButtonDown();
        if (!UsageLocked)
            keypad.OnButtonDown(keypadButtonType, key);
    }
}
