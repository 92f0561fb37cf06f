using System.Globalization;

namespace Verdane.Game.Enemies;

/// <summary>Shows a health panel here while the camera is near, and the numbers of the hits that its owner takes.</summary>
public sealed class ShowEnemyInfo : Component
{
    private const int FramesBetweenChecks = 5;

    /// <summary>In a horde, more than this would only hide each other. Those with a title always get one.</summary>
    private const int MostPanels = 40;

    /// <summary>Chooses the kind of panel.</summary>
    internal GameTags tag = GameTags.Zombie;
    internal bool showHealthBarOnFull;
    internal float minDistanceToAutoShow;
    internal float maxDistanceToHide = 25;
    internal string titleLocalizationKey = "";
    internal bool shouldDisplayDamageInfo;

    private IHealthStats healthStats = null!;
    private FrequencyChecker distanceCheck = null!;

    /// <summary>What has hit its owner since the last frame. The pellets of one blast share a number.</summary>
    private (int Damage, UnitInfoType Type, Transform? From)? blow;

    public bool IsShown { get; private set; }

    public string TitleKey
    {
        get => titleLocalizationKey;
        set
        {
            if (value == titleLocalizationKey)
                return;

            // A panel reads its title once, so it is shown afresh.
            titleLocalizationKey = value;
            ShowInfo(false);
        }
    }

    public void ShowInfo(bool isShown)
    {
        if (isShown == IsShown)
            return;

        IsShown = isShown;
        if (isShown)
            UnitInfoViewManager.Instance.ShowEnemyInfo(Transform, healthStats, tag, showHealthBarOnFull, titleLocalizationKey);
        else
            UnitInfoViewManager.Current?.RemoveEnemyInfo(Transform, tag);
    }

    protected override void OnCreate()
    {
        distanceCheck = new FrequencyChecker(FramesBetweenChecks);
        healthStats = GetInParents<IHealthStats>() ?? throw new InvalidOperationException($"{Object} has no health to show.");
        if (shouldDisplayDamageInfo)
            healthStats.OnReceiveDamage += DisplayDamage;
    }

    protected override void OnFrame()
    {
        DisplayBlow();
        if (!distanceCheck.CanProcess || Camera.Main is not { } camera || !UnitInfoViewManager.HasInstance)
            return;

        var distance = Vector3.Distance(camera.Transform.Position, Transform.Position);
        var isNear = distance < minDistanceToAutoShow;
        var hasRoom = UnitInfoViewManager.Instance.EnemyPanelCount < MostPanels || titleLocalizationKey.Length > 0;
        if (isNear != distance > maxDistanceToHide && (hasRoom || !isNear))
            ShowInfo(isNear);
    }

    protected override void OnDisable()
    {
        DisplayBlow();
        ShowInfo(false);
    }

    private void DisplayDamage(DamageInfo hit)
    {
        if (blow is { } other && other.From != hit.from)
            DisplayBlow();

        var type = hit.headshot ? UnitInfoType.Headshot : hit.isCritical ? UnitInfoType.Critical : blow?.Type ?? UnitInfoType.Damage;
        blow = ((blow?.Damage ?? 0) + hit.damage, type, hit.from);
    }

    private void DisplayBlow()
    {
        if (blow is not { } dealt)
            return;

        blow = null;
        var value = dealt.Damage.ToString(CultureInfo.InvariantCulture);
        InfoParticlesController.Current?.ShowInfo(dealt.Type, value, Transform.Parent!, dealt.From);
    }
}
