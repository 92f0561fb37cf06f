namespace Verdane.Scenarios;

/// <summary>Playing the fishing game.</summary>
public static class Angling
{
    private const int Thumb = 7;

    private static bool isHolding;

    /// <summary>Steers the paddle towards the fish for one frame, and tells whether the game is over.</summary>
    public static bool PlayFish(PlayedGame game, FishingGameViewController view)
    {
        var holds = view.IsLive && view.fish.Offset.X > view.paddle.Offset.X;
        if (holds != isHolding)
            Hold(game.IsTouch, holds);
        isHolding = holds;
        return !view.IsLive;
    }

    private static void Hold(bool isTouch, bool holds)
    {
        if (!isTouch)
            (holds ? (Action<Key>)Inputs.Keyboard.Press : Inputs.Keyboard.Release)(Key.K);
        else if (holds)
            Inputs.Touch.Land(Thumb, Display.Size / 2);
        else
            Inputs.Touch.Lift(Thumb);
    }
}
