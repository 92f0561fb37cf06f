/*
 * Scales the camera's far plane and the fog distances by a multiplier over time, in a routine that
 * StartFade restarts. The unscaled distances are in defaultSettings, which UpdateFogMaxDistances
 * keeps current, while awakeSettings keeps the ones found in OnStart and caps the fog. A finished
 * fade leaves its distances in place, so going back to normal takes another fade with a multiplier
 * of 1.
 */
namespace Verdane.Game.World;

/// <summary>Fades the view distance to a fraction of its normal value, and otherwise lets the fog follow the time of day.</summary>
public sealed class CameraDistanceChanger : SceneSingleton<CameraDistanceChanger>
{
    private const float MinFogStartDistance = 10;
    private const float MinFogEndDistance = 50;

    private CameraDistanceChangerSettings awakeSettings;
    private CameraDistanceChangerSettings defaultSettings;
    private Camera? mainCamera;
    private float lastQualityMultiplier = 1;
    private bool isEnable = true;
    private bool isFading;
    private bool hasGraphicSceneLoaded;

    public void StartFade(float qualityMultiplier, float lerpTime, bool shouldChangeFogStartDistance)
    {
        if (!isEnable)
            return;

        StopFade();
        StartRoutine(Fade(qualityMultiplier, lerpTime, shouldChangeFogStartDistance));
    }

    public void UpdateFogMaxDistances(float fogMaxStartDistance, float fogMaxEndDistance)
    {
        // While a fade runs or the view is reduced, new distances are only recorded below, for the
        // next fade to aim at. A loaded graphic scene overrides this once.
        if ((!isFading && lastQualityMultiplier.AreCloseEnough(1)) || hasGraphicSceneLoaded)
        {
            Atmosphere.Current.FogStart = fogMaxStartDistance;
            Atmosphere.Current.FogEnd = fogMaxEndDistance;
            hasGraphicSceneLoaded = false;
        }

        defaultSettings = defaultSettings with { FogStartDistance = fogMaxStartDistance, FogEndDistance = fogMaxEndDistance };
    }

    public void SetCameraDistanceChangeEnable(bool enable)
    {
        // Stops a running fade in both cases and leaves the distances where they had got to.
        isEnable = enable;
        StopFade();
    }

    public CameraDistanceChangerSettings GetCurrentSettings() =>
        new(mainCamera?.Far ?? 0, Atmosphere.Current.FogStart, Atmosphere.Current.FogEnd);

    protected override void OnStart()
    {
        GameSceneManager.Current?.OnActiveGameSceneChange += OnSceneLoaded;
        awakeSettings = defaultSettings = GetCurrentSettings();
    }

    protected override void OnDisable() => isFading = false;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GameSceneManager.Current?.OnActiveGameSceneChange -= OnSceneLoaded;
    }

    /// <summary>
    /// Stays set through later scene changes until UpdateFogMaxDistances has used it.
    /// </summary>
    private void OnSceneLoaded(SceneName scene) => hasGraphicSceneLoaded |= scene is SceneName.Verdane_PC_GS or SceneName.Verdane_AND_GS;

    private void StopFade()
    {
        StopRoutines();
        isFading = false;
    }

    /// <summary>The gameplay camera may arrive with the player, after this component has started.</summary>
    private void TakeCamera()
    {
        if (mainCamera.Exists())
            return;

        mainCamera = CameraController.Instance.MainCamera;
        defaultSettings = defaultSettings with { FarClipPlane = mainCamera.Far };
    }

    private IEnumerator<Wait> Fade(float multiplier, float seconds, bool changesFogStart)
    {
        // Comes first, because without a camera OnStart has noted a far plane of 0, and the target
        // would be 0 too.
        TakeCamera();
        lastQualityMultiplier = multiplier;
        isFading = true;
        var start = GetCurrentSettings();
        // Scales the defaults and not the current values, so fades don't add up: 0.5 followed by 1
        // ends at the full distance.
        var target = defaultSettings * multiplier;
        // With zero seconds the loop is skipped, and so is its division.
        for (var began = Time.Now; Time.Now - began < seconds;)
        {
            LerpSettings(start, target, changesFogStart, (Time.Now - began) / seconds);
            yield return Wait.Frame;
        }

        // The last pass of the loop stays short of 1, so the exact target is set here.
        LerpSettings(start, target, changesFogStart, 1);
        isFading = false;
    }

    private void LerpSettings(CameraDistanceChangerSettings start, CameraDistanceChangerSettings target, bool changesFogStart, float t)
    {
        mainCamera?.Far = Scalar.Mix(start.FarClipPlane, target.FarClipPlane, t);
        // With a default of 300, a multiplier of 0.1 gives 30, which is raised to 50. The far
        // plane has no such limit.
        var fogEnd = Scalar.Clamp(target.FogEndDistance, MinFogEndDistance, awakeSettings.FogEndDistance);
        Atmosphere.Current.FogEnd = Scalar.Mix(start.FogEndDistance, fogEnd, t);
        if (!changesFogStart)
            return;

        var fogStart = Scalar.Clamp(target.FogStartDistance, MinFogStartDistance, awakeSettings.FogStartDistance);
        Atmosphere.Current.FogStart = Scalar.Mix(start.FogStartDistance, fogStart, t);
    }
}
