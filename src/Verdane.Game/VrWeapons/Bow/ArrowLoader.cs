using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Puts an arrow on the string as soon as a hand takes it, and shows where that is.</summary>
public sealed class ArrowLoader : Component
{
    [Wired] internal PLMTarsilPhysicsBow bow;
    [Wired] internal PLMGrabbable nockGrabbable;
    [Wired] internal PLMGrabbable bowGrabbable;
    [Wired] internal Template arrowPrefab;

    /// <summary>What a quiver holds for this bow.</summary>
    [Wired] internal Template quiverAmmoPrefab;

    /// <summary>A hint of an arrow, from the string to the rest.</summary>
    [Wired] internal SceneObject arrowPattern;
    internal float patternAppearDelay = 0.6f;

    public event Action<PLMArrow>? ArrowSpawned;

    public Template QuiverAmmoPrefab => quiverAmmoPrefab;

    public void OnStringGrabbed(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        SetArrowPatternState(false);
        if (bow.ArrowNocked)
            return;
        var arrow = PrefabPoolController.Instance.InstantiateFromPool(arrowPrefab).Require<PLMArrow>();
        ArrowSpawned?.Invoke(arrow);
        bow.NockArrow(arrow);
    }

    public void UpdateArrowPattern() => SetArrowPatternState(bow.HasAmmo() && bowGrabbable.IsHandGrabbed && !bow.ArrowNocked);

    public void SetArrowPatternState(bool isShown) =>
        arrowPattern.SetActive(isShown && bow.ReloadType == WeaponReloadMode.Arcade && bow.bowBehaviour.IsOwnedLocally);

    protected override void OnEnable()
    {
        nockGrabbable.HandGrabbed.Add(OnStringGrabbed);
        bowGrabbable.HandGrabbed.Add(OnBowHeldOrNot);
        bowGrabbable.HandReleased.Add(OnBowHeldOrNot);
        bow.OnReloadModeChanged += UpdateArrowPattern;
        bow.OnArrowReleased += OnArrowReleased;
        AmmoCounter.OnAmmoStateChanged += OnAmmoStateChanged;
        SetArrowPatternState(false);
    }

    protected override void OnDisable()
    {
        nockGrabbable.HandGrabbed.Remove(OnStringGrabbed);
        bowGrabbable.HandGrabbed.Remove(OnBowHeldOrNot);
        bowGrabbable.HandReleased.Remove(OnBowHeldOrNot);
        bow.OnReloadModeChanged -= UpdateArrowPattern;
        bow.OnArrowReleased -= OnArrowReleased;
        AmmoCounter.OnAmmoStateChanged -= OnAmmoStateChanged;
    }

    /// <summary>Shows anew whether there are arrows. The ammunition that has changed may also be another weapon's.</summary>
    private void OnAmmoStateChanged(bool hasAmmo) => UpdateArrowPattern();

    private void OnBowHeldOrNot(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        SetArrowPatternAngle(hand);
        UpdateArrowPattern();
    }

    /// <summary>Towards the rest on which the arrow will lie.</summary>
    private void SetArrowPatternAngle(PLMHandGrabber bowHand)
    {
        var rest = bowHand.HandSide == PLMHandSide.Right ? bow.RightRest : bow.LeftRest;
        arrowPattern.Transform.Rotation = Quaternion.Look(rest.Position - arrowPattern.Transform.Position, bow.Transform.Up);
    }

    private void OnArrowReleased(bool wasShot)
    {
        StopRoutines();
        StartRoutine(ShowPattern(wasShot ? patternAppearDelay : 0));
    }

    private IEnumerator<Wait> ShowPattern(float delay)
    {
        yield return Wait.Seconds(delay);
        UpdateArrowPattern();
    }
}
