namespace Verdane.Game.Hud;

/// <summary>
/// Has the keys and the stick that play the game choose among what somebody offers. A short push along the row goes to the next thing; a
/// longer one, or one across the row, walks away.
/// </summary>
public sealed class ChoiceKeys : Component, IFocusPlayer
{
    private const float LongestNudge = 0.25f;

    private float pushedFor;
    private bool isNew;
    private bool isWalking;

    public Vector2 Push => isWalking ? Vector2.Zero : Stick;

    public bool Submits => Actions.Interact.WentDown;

    private static PlayerActions Actions => InputController.Instance.ControllsActions.Player;

    private static Vector2 Stick => Actions.Movement.ValueOrTap.Vector2;

    private bool HasFocus => Focus.Current.OrNull()?.Object.IsInside(Object) == true;

    /// <summary>Whoever comes running runs on.</summary>
    protected override void OnEnable() => (isNew, isWalking) = (true, Stick != Vector2.Zero);

    protected override void OnFrame()
    {
        // A click into the world takes the focus from everything.
        if ((isNew || Focus.Current is null) && GetInChildren<Button>() is { } first && Focus.CanReach(first))
        {
            Focus.Set(first, shown: true);
            isNew = false;
        }

        var push = Stick;
        pushedFor = push == Vector2.Zero ? 0 : pushedFor + Time.UnscaledDelta;
        isWalking = push != Vector2.Zero && (isWalking || MathF.Abs(push.Y) > MathF.Abs(push.X) || pushedFor > LongestNudge);
        InputController.Instance.IsMoveTaken = HasFocus && !isWalking;
    }

    protected override void OnDisable()
    {
        InputController.Current?.IsMoveTaken = false;
        if (HasFocus)
            Focus.Set(null, shown: false);
    }
}
