/*
 * Finds the entry for the current quality level and writes it to the atmosphere, on creation and
 * again whenever the active game scene changes. Without a matching entry the fog stays as it is.
 */
namespace Verdane.Game.World;

/// <summary>Gives the fog the falloff and the reach that suit the quality level.</summary>
public sealed class FogSetByQuality : Component
{
    internal List<FogDistance> setedValues = [];

    public void SetupFog()
    {
        if (setedValues.Find(fog => fog.Quality == Display.Quality) is not { } fog)
            return;

        var air = Atmosphere.Current;
        air.FogFalloff = fog.Mode;
        // Min and Max count only for linear fog and Density only for the rest, so the unused
        // values aren't written.
        if (fog.Mode == FogFalloff.Linear)
            (air.FogStart, air.FogEnd) = (fog.Min, fog.Max);
        else
            air.FogDensity = fog.Density;
    }

    protected override void OnCreate() => SetupFog();

    protected override void OnStart() => GameSceneManager.Current?.OnActiveGameSceneChange += SetFogCall;

    protected override void OnDestroy() => GameSceneManager.Current?.OnActiveGameSceneChange -= SetFogCall;

    private void SetFogCall(SceneName scene) => SetupFog();

    public sealed record FogDistance(QualityLevel Quality, FogFalloff Mode, float Min = 0, float Max = 0, float Density = 0);
}
