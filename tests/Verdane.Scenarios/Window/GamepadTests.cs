/*
 * Attaches a virtual SDL gamepad, moves its controls and detaches it, drawing a few frames after
 * each step so that the input system can take it in.
 */
using SDL;
using static SDL.SDL3;

namespace Verdane.Scenarios;

/// <summary>A gamepad that the system makes up, plugged into the real window.</summary>
public unsafe class GamepadTests : WindowTest
{
    [Fact]
    public void AGamepadIsPluggedInPlayedAndPulledOutMidPress()
    {
        // Without this hint SDL drops joystick events while the window has no focus.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);
        var interact = new BoundAction("Interact", ActionKind.Button).Bind("<Gamepad>/buttonSouth");
        interact.Enable();
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = 6,
            nbuttons = 15,
        };
        var id = SDL_AttachVirtualJoystick(&description);
        Look(3);

        SDL_SetJoystickVirtualButton(SDL_GetJoystickFromID(id), (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH, true);
        // SDL's vertical axis grows downwards, so its lowest value is the stick pushed fully up.
        SDL_SetJoystickVirtualAxis(SDL_GetJoystickFromID(id), (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, short.MinValue);
        Look(3);
        Assert.True(interact.IsHeld);
        Assert.Equal(Vector2.UnitY, Inputs.Gamepad?.LeftStick.Value.Vector2);

        // The button is still down here, so only the removal can release the action.
        SDL_DetachVirtualJoystick(id);
        Look(3);
        Assert.False(interact.IsHeld);
    }
}
