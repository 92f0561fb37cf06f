namespace Verdane.Scenarios;

/// <summary>Playing the fishing game.</summary>
public static class Angling
{
    /// <summary>Steers the paddle towards the fish for one frame, and tells whether the game is over.</summary>
    public static bool PlayFish(FishingGameViewController view)
    {
        if (view.IsLive && view.fish.Offset.X > view.paddle.Offset.X)
            Inputs.Keyboard.Press(Key.K);
        else
            Inputs.Keyboard.Release(Key.K);
        return !view.IsLive;
    }
}
