namespace Verdane.Game.Hud;

/// <summary>An arrow around the middle of the screen that keeps pointing at one attacker until its clip ends.</summary>
public sealed class HitDirectionIndicator : Component, IMotionDriver, IClipEventListener
{
    public static readonly TriggerParameter StartDisplayAnimationTrigger = new("StartDisplay");

    [Wired] internal MotionPlayer animator;
    [Wired] internal UiRect indicatorRectTransform;

    /// <summary>Seen from above, "ahead" on the screen is where the camera looks and not where the player does.</summary>
    internal bool isRelativeToCamera;

    private Transform? player;
    private Transform? enemy;
    private bool isUpdatingPosition;

    public Health? EnemyHealth { get; private set; }
    public bool IsDisplaying { get; private set; }
    public IEnumerable<MotionParameter> DrivenParameters => [StartDisplayAnimationTrigger];

    public void ListenTo(ClipEventTable events) => events.On(nameof(StopDisplay), _ => StopDisplay());

    public void StartDisplay(Transform playerHitted, SceneObject enemyTargetToSet)
    {
        EnemyHealth = enemyTargetToSet.Get<Health>();
        if (EnemyHealth is null)
            return;
        isUpdatingPosition = true;
        IsDisplaying = true;
        player = playerHitted;
        enemy = PlayerController.BodyOf(enemyTargetToSet.Transform);
        Object.SetActive(true);
        animator.Fire(StartDisplayAnimationTrigger);
    }

    public void StopDisplay()
    {
        Object.SetActive(false);
        IsDisplaying = false;
    }

    public void SetCenterPosition(Vector3 center) => indicatorRectTransform.Transform.Position = center;

    protected override void OnDisable() => EnemyHealth = null;

    protected override void OnLateFrame()
    {
        isUpdatingPosition &= EnemyHealth.Exists() && EnemyHealth.IsAlive && player.Exists();
        if (!isUpdatingPosition)
            return;
        var ahead = isRelativeToCamera ? CameraController.Instance.MainCamera.Transform.Forward : player!.Forward;
        var toEnemy = enemy!.Position - player!.Position;
        var turn = FindBelowView() is { } way ? MathF.Atan2(-way.X, way.Y) * Scalar.ToDegrees : ahead.Yaw - toEnemy.Yaw;
        indicatorRectTransform.Transform.LocalEuler = new Vector3(0, 0, Scalar.Wrap(turn, 360));
        indicatorRectTransform.Offset = HUDManager.IsCovered && indicatorRectTransform.Canvas is { IsInWorld: false } screen
            ? WayToEdge(screen.Rect.Size / 2, Vector2.UnitY.Rotated(turn))
            : Vector2.Zero;
    }

    /// <summary>How far it moves out to touch the edge, as it would strike a page through in the middle.</summary>
    private Vector2 WayToEdge(Vector2 halfScreen, Vector2 direction)
    {
        var reach = halfScreen / Vector2.Max(Vector2.Abs(direction), new Vector2(0.01f));
        return direction * (MathF.Min(reach.X, reach.Y) - indicatorRectTransform.Width / 2);
    }

    /// <summary>The way on the screen to somebody in front of the player who is too low to be seen, such as what crawls at their feet.</summary>
    private Vector2? FindBelowView()
    {
        if (enemy!.Object.Get<Collider>()?.Bounds is not { } body)
            return null;
        var camera = CameraController.Instance.MainCamera;
        var top = camera.ToViewport(body.Center with { Y = body.Max.Y });
        return top is { Z: > 0, Y: < 0 } ? new Vector2((top.X - 0.5f) * camera.Aspect, top.Y - 0.5f) : null;
    }
}
