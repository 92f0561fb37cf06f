namespace Verdane.Game.TopDown;

/// <summary>Sits by the fire of the menu's camp, can be walked about, and finds the way back by itself.</summary>
public sealed class CampSurvivor : Component
{
    /// <summary>The push of the fastest pace that suits so small a place.</summary>
    public const float Jog = 0.8f;

    private const float Stroll = 0.5f;

    /// <summary>From here to the seat there is no way on the walk mesh, nor any need of one.</summary>
    private const float NearSeat = 1.4f;

    private const float AtSeat = 0.12f;
    private const float LongestWayBack = 12;
    private const float SettlingSpeed = 0.5f;

    [Wired] internal PlayerMovement movement;
    [Wired] internal PlayerAnimatorController body;
    [Wired] internal PlayerAnimatorEvents events;
    [Wired] internal LobbyCharacterAnimationController pastime;

    private readonly Route route = new();
    private bool isUp;
    private float returnsUntil;

    public PlayerMovement Movement => movement;

    public bool IsSeated { get; private set; } = true;

    private Transform Seat => Object.Parent!.Transform;

    private bool IsReturning => returnsUntil > 0;

    public void GetUp()
    {
        returnsUntil = 0;
        if (!IsSeated)
            return;
        IsSeated = false;
        pastime.SetIdleState();
        Walks(true);
        movement.UpdateFromSaveMovementSpeed();
        body.CampfireRest(false);
    }

    /// <param name="push">Relative to the view.</param>
    public void Walk(Vector2 push)
    {
        if (isUp)
            movement.Move(push);
    }

    public void GoBack() => returnsUntil = IsSeated ? 0 : Time.Now + LongestWayBack;

    /// <summary>For when there is no time to walk.</summary>
    public void BeSeated()
    {
        if (!IsSeated)
            SitDown();
        Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>Sits down on the spot, and settles onto the seat if that is there.</summary>
    public void SitDown()
    {
        (IsSeated, isUp, returnsUntil) = (true, false, 0);
        Walks(false);
        Transform.LocalRotation = Quaternion.Identity;
        body.CampfireRest(true);
        pastime.PlayRandomAction();
    }

    protected override void OnStart()
    {
        events.OnStandUpEvent += OnStoodUp;
        Walks(false);
        body.CampfireRest(true);
    }

    protected override void OnFrame()
    {
        // A body that is not the chosen one waits far from here.
        var away = Transform.LocalPosition;
        if (IsSeated && away.Length() < NearSeat)
            Transform.LocalPosition = Vector3.Approach(away, Vector3.Zero, SettlingSpeed * Time.Delta);
        else if (IsReturning && Time.Now > returnsUntil)
            BeSeated();
    }

    protected override void OnPhysicsStep()
    {
        if (!IsReturning || !isUp)
            return;
        var left = (Seat.Position - Transform.Position).Flat.Length();
        if (left < AtSeat)
        {
            SitDown();
            return;
        }

        var look = Transform.Euler.Y + movement.Rotation.X;
        movement.RotatePlayer(new Vector2(Scalar.AngleBetween(look, (NextCorner(left) - Transform.Position).Yaw), 0));
        movement.Move(Vector2.UnitY * (left > NearSeat ? Jog : Stroll));
    }

    private void OnStoodUp()
    {
        isUp = !IsSeated;

        // What was about to be taken in hand.
        if (isUp)
            pastime.SetIdleState();
    }

    private Vector3 NextCorner(float left)
    {
        if (left > NearSeat && WalkWorld.FindRoute(Transform.Position, Seat.Position, route) != RouteStatus.Invalid && route.CornerCount > 1)
            return route[1];
        return Seat.Position;
    }

    private void Walks(bool walks) => movement.Enabled = movement.CharacterController.Enabled = walks;
}
