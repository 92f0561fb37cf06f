using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A board with a lamp for each button of the controller of the hand that holds it.</summary>
internal static class YardTester
{
    private const float Width = 0.24f;
    private const float Height = 0.24f;
    private const float Face = 0.0065f;

    // Whoever reads it has its right side on their left.
    private const float TouchColumn = -0.035f;
    private const float PressColumn = -0.085f;

    private static readonly (string Label, PLMButtons? Touch, PLMButtons? Press)[] Rows =
    [
        ("TRIGGER", PLMButtons.TriggerTouch, PLMButtons.Trigger),
        ("GRIP", null, PLMButtons.Grip),
        ("FIRST", PLMButtons.PrimaryTouch, PLMButtons.Primary),
        ("SECOND", PLMButtons.SecondaryTouch, PLMButtons.Secondary),
        ("MENU", null, PLMButtons.Menu),
        ("STICK", PLMButtons.JoystickTouch, PLMButtons.JoystickButton),
        ("PAD", PLMButtons.TrackPadTouch, PLMButtons.TrackPadButton),
        ("THUMB", PLMButtons.ThumbTouch, null),
    ];

    private static readonly (PLMButtons Button, Vector2 Side)[] PadSides =
    [
        (PLMButtons.TrackPadUp, Vector2.UnitY), (PLMButtons.TrackPadDown, -Vector2.UnitY),
        (PLMButtons.TrackPadLeft, Vector2.UnitX), (PLMButtons.TrackPadRight, -Vector2.UnitX),
    ];

    /// <summary>With the face towards whoever holds it.</summary>
    private static readonly Hold Handle = new(Grips.Fist, new Pose(new Vector3(0, -0.175f, 0), Quaternion.FromEuler(0, 180, 0)));

    private static readonly Model Board = new("Controller tester", m =>
    {
        m.Limb(new(0, -0.22f, 0), new(0, -0.11f, 0), 0.014f, 0.014f, Palette.Black);
        m.Box(Width, Height, 0.012f, Palette.Slate, 0.004f);
        m.Text("TOUCH", 0.011f, Palette.Orange).At(TouchColumn, 0.101f, Face);
        m.Text("PRESS", 0.011f, Palette.Orange).At(PressColumn, 0.101f, Face);
        for (var row = 0; row < Rows.Length; row++)
        {
            var height = 0.08f - row * 0.025f;
            m.Text(Rows[row].Label, 0.016f, Palette.Cream).At(0.055f, height - 0.005f, Face);
            AddSocket(m, Rows[row].Touch, new(TouchColumn, height));
            AddSocket(m, Rows[row].Press, new(PressColumn, height));
        }

        foreach (var (button, side) in PadSides)
            AddSocket(m, button, new Vector2(0, -0.095f) + side * new Vector2(0.014f, 0.012f));
    });

    private static readonly Model Lamp = new("Lit lamp", m => m.Disc(0.0055f, Palette.Yellow, 10).Turn(x: 90).Glow(1));

    public static void Add(SceneObject board)
    {
        board.Name = Board.Name;
        var thing = board.AddLoose(Board, 0.25f);
        thing.ShareWithFriends();
        board.AddGrabPoints(Board, holds: Handle);
        PLMButtonEvents[] watched =
        [
            new PLMGripButtonEvents(), new PLMTriggerButtonEvents(), new PLMPrimaryButtonEvents(), new PLMSecondaryButtonEvents(),
            new PLMMenuButtonEvents(), new PLMPrimaryTouchButtonEvents(), new PLMSecondaryTouchButtonEvents(), new PLMJoystickButtonEvents(),
            new PLMJoystickTouchEvents(), new PLMTrackpadButtonEvents(), new PLMTrackPadTouchEvents(), new PLMTriggerTouchEvents(),
            new PLMThumbTouchEvents(), new PLMTrackPadUpEvents(), new PLMTrackPadDownEvents(), new PLMTrackPadLeftEvents(),
            new PLMTrackPadRightEvents(),
        ];
        foreach (var events in watched)
        {
            var lamp = board.Child("Lamp", Board.Mark(events.Button.ToString())).Inactive();
            lamp.Add(Lamp);
            events.Activated.Wire(() => lamp.SetActive(true));
            events.Deactivated.Wire(() => lamp.SetActive(false));
            board.Add(events);

            // Some are down before the hand has the board, and others until after.
            thing.HandGrabbed.Add((hand, _) => lamp.SetActive(lamp.IsActive || (hand.IsMine && hand.Controller.StateOf(events.Button).Active)));
            thing.HandFullReleased.Add((_, _) => lamp.SetActive(false));
        }
    }

    private static void AddSocket(MeshBuilder m, PLMButtons? button, Vector2 place)
    {
        if (button is null)
            return;
        m.Disc(0.007f, Palette.Black, 10).Turn(x: 90).At(place.X, place.Y, Face);
        m.Mark(button.ToString()!).At(place.X, place.Y, Face + 0.001f);
    }
}
