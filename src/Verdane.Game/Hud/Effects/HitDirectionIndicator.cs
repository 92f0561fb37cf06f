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
        enemy = enemyTargetToSet.Get<PlayerController>()?.MovementTransformRoot ?? enemyTargetToSet.Transform;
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
        indicatorRectTransform.Transform.LocalEuler = new Vector3(0, 0, Scalar.Wrap(ahead.Yaw - toEnemy.Yaw, 360));
    }
}
