/*
 * Plays one round of the fishing game each time the component is enabled. StartGame resets the
 * markers and the bar and listens to the use input and the angler; OnFrame then moves paddle and
 * fish, scores their overlap and makes the game harder. A full or empty bar, or the angler's
 * OnFishingEnd, leads to EndGame, which grants the loot on a win and hides the window. Marker
 * positions are offsets from the centre of the game area.
 */
namespace Verdane.Game.World;

/// <summary>The fishing game: hold to move the paddle right, let go to move it left, and keep it under the fish.</summary>
public sealed class FishingGameViewController : Component
{
    [Wired] internal UiRect gameArea;
    [Wired] internal UiRect paddle;
    [Wired] internal UiRect fish;
    [Wired] internal Gauge progressBar;
    [Wired] internal Image progressFillImage;
    [Wired] internal ColorPalette colorPalette;
    internal float paddleDefaultWidth = 80;
    internal float paddleMinWidth = 40;
    internal float paddleSpeed = 150;
    internal float paddlePercentageWidthDecrease = 0.1f;
    internal float progressStartValue = 0.5f;
    internal float progressFillTime = 2;
    internal MinMax<float> randomFishSpeed = (80, 120);
    internal float fishMaxSpeedIncrease = 10;
    internal MinMax<float> randomFishDirectionChangeTime = (0.3f, 1);

    private IAngler? fishingController;
    private bool isPaddleMovingRight;
    private bool isFishMovingRight;
    private float fishDirectionChangeTime;
    private float fishSpeed;
    private float currentFishSpeedIncrease;

    private static BoundAction? PlayInput => InputController.Current?.ControllsActions.Player.Use;

    protected override void OnEnable() => StartGame();

    protected override void OnDisable() => StopListening();

    protected override void OnFrame()
    {
        // Both markers move before the score is taken, so it compares positions of the same frame.
        UpdatePaddlePosition();
        UpdateFishPosition();
        UpdateProgress();
        IncreaseDifficultyLevel();
    }

    private void StartGame()
    {
        // The limits of the markers come from the area's width, which has to be laid out before it
        // is read.
        gameArea.LayOutNow();
        progressBar.Value = progressStartValue;
        currentFishSpeedIncrease = 0;
        isPaddleMovingRight = false;
        // Comes after the speed increase is cleared, since the new speed is drawn with it.
        TurnFish(toRight: true);
        // The width must be back to its default before the paddle is placed, as the left limit
        // depends on it.
        paddle.Width = paddleDefaultWidth;
        Put(fish, GetRectAnchorMinPosition(fish));
        Put(paddle, GetRectAnchorMinPosition(paddle));
        PlayInput?.Started += EnableMovePaddleRight;
        PlayInput?.Cancelled += DisableMovePaddleRight;
        fishingController = PlayerIdentity.LocalPlayerInstance?.Get<IAngler>();
        fishingController?.OnFishingEnd += ForecEndGame;
    }

    private static float Step(float speed, bool isForward) => (isForward ? speed : -speed) * Time.Delta;

    private static void Put(UiRect marker, float x) => marker.Offset = marker.Offset with { X = x };

    /// <summary>How far a marker can go to the right of the bar's centre.</summary>
    private float GetRectAnchorMaxPosition(UiRect marker) => (gameArea.Width - marker.Width) / 2;

    /// <summary>
    /// In an area 400 wide a paddle of 80 can go from -160 to 160. The limits move outwards as the
    /// paddle shrinks.
    /// </summary>
    private float GetRectAnchorMinPosition(UiRect marker) => -GetRectAnchorMaxPosition(marker);

    private void EnableMovePaddleRight(BoundAction action) => isPaddleMovingRight = true;

    private void DisableMovePaddleRight(BoundAction action) => isPaddleMovingRight = false;

    private void TurnFish(bool toRight)
    {
        isFishMovingRight = toRight;
        // Holds a moment in time, not a duration, and is compared with Time.Now.
        fishDirectionChangeTime = GetNewFishhDirectionChangeTime();
        fishSpeed = GetNewFishSpeed();
    }

    private float GetNewFishhDirectionChangeTime() =>
        Time.Now + Rng.Range(randomFishDirectionChangeTime.Min, randomFishDirectionChangeTime.Max);

    /// <summary>Draws a speed at which the fish does not outrun the paddle.</summary>
    private float GetNewFishSpeed() =>
        MathF.Min(paddleSpeed, Rng.Range(randomFishSpeed.Min, randomFishSpeed.Max + currentFishSpeedIncrease));

    private void UpdatePaddlePosition()
    {
        // The paddle has no rest: without the input held it moves left until it meets the limit.
        var wanted = paddle.Offset.X + Step(paddleSpeed, isPaddleMovingRight);
        Put(paddle, Scalar.Clamp(wanted, GetRectAnchorMinPosition(paddle), GetRectAnchorMaxPosition(paddle)));
    }

    private void IncreaseDifficultyLevel()
    {
        // Takes a tenth of the current width per second: 80 shrinks to about 72 after one second
        // and meets the minimum of 40 after about seven.
        paddle.Width = MathF.Max(paddleMinWidth, paddle.Width * (1 - paddlePercentageWidthDecrease * Time.Delta));
        // Raises the upper end of the draw, so it is felt at the next TurnFish. After 10 seconds
        // that end is 120 + 100 = 220, but GetNewFishSpeed still cuts the result to the paddle's
        // 150.
        currentFishSpeedIncrease += fishMaxSpeedIncrease * Time.Delta;
    }

    private void UpdateFishPosition()
    {
        if (Time.Now > fishDirectionChangeTime)
            TurnFish(!isFishMovingRight);

        Put(fish, fish.Offset.X + Step(fishSpeed, isFishMovingRight));
        // The direction follows from the side the fish is on instead of being reversed, so a fish
        // that is still outside in the next frame keeps heading inwards. Its speed and the time of
        // its next turn stay as they were.
        if (MathF.Abs(fish.Offset.X) > GetRectAnchorMaxPosition(fish))
            isFishMovingRight = fish.Offset.X < 0;
    }

    private void UpdateProgress()
    {
        // The fish's centre counts, not its width: with a paddle of 80 it must be less than 40
        // away.
        var isCaught = MathF.Abs(fish.Offset.X - paddle.Offset.X) < paddle.Width / 2;
        progressFillImage.Color = isCaught ? colorPalette.Green : colorPalette.OrangeDark;
        // A fill time of 2 moves the bar by 0.5 a second, so from the start at 0.5 one second of
        // steady catching wins and one of missing loses.
        progressBar.Value += Step(1 / progressFillTime, isCaught);
        // The bar rises just while the fish is caught, so isCaught also tells which end was
        // reached.
        if (progressBar.Value is <= 0 or >= 1)
            EndGame(playerWon: isCaught);
    }

    private void ForecEndGame() => EndGame(playerWon: false);

    private void EndGame(bool playerWon)
    {
        // Listening stops before the window is hidden, so an OnFishingEnd raised from here on
        // cannot end the round a second time.
        StopListening();
        if (playerWon)
            fishingController?.CanPullOutLoot = true;

        UIWindowsController.Instance.HideWindow(InteractableWindowType.FishingGame);
    }

    private void StopListening()
    {
        // Runs at the end of a round and again on disabling; the second time there is nothing left
        // to remove.
        fishingController?.OnFishingEnd -= ForecEndGame;
        PlayInput?.Started -= EnableMovePaddleRight;
        PlayInput?.Cancelled -= DisableMovePaddleRight;
    }
}
