/*
 * EnableDeathScreen shows the grey panel at once, while EnableBlackScreen and DisableDeathScreen
 * set isProcessing and leave the fading to OnFrame. While it is set, the cover closes until
 * IsScreenBlack turns true; once cleared, the cover opens until its panel is switched off.
 */
namespace Verdane.Game.Hud;

/// <summary>Greys the screen at death, darkens it for the respawn, and lifts the dark again.</summary>
public sealed class DeathScreenEffectController : SceneSingleton<DeathScreenEffectController>
{
    [Wired] internal Image grayscaleEffectPanel;
    [Wired] internal Image fadeToBlackPanel;
    internal float shiftToBlackSpeedMultiplier = 2;

    private bool isProcessing;

    public bool IsScreenBlack { get; set; }

    public void EnableDeathScreen() => grayscaleEffectPanel.Object.SetActive(true);

    public void EnableBlackScreen()
    {
        fadeToBlackPanel.Object.SetActive(true);
        isProcessing = true;
        IsScreenBlack = false;
    }

    public void DisableDeathScreen()
    {
        grayscaleEffectPanel.Object.SetActive(false);
        isProcessing = false;
    }

    protected override void OnFrame()
    {
        if (isProcessing && !IsScreenBlack)
        {
            IsScreenBlack = ShiftTowards(1);
        }
        else if (!isProcessing && fadeToBlackPanel.Object.IsActive && ShiftTowards(0))
        {
            // Reached only when the cover is fully clear, so IsScreenBlack stays true while the
            // dark is still lifting.
            IsScreenBlack = false;
            fadeToBlackPanel.Object.SetActive(false);
        }
    }

    /// <returns>True once the black cover is there.</returns>
    private bool ShiftTowards(float blackness)
    {
        // At a multiplier of 2, the whole way takes half a second.
        fadeToBlackPanel.Alpha = Scalar.Approach(fadeToBlackPanel.Alpha, blackness, Time.Delta * shiftToBlackSpeedMultiplier);
        // Grey gives way as black comes: at 0.3 black, grey stands at 0.7.
        grayscaleEffectPanel.Alpha = 1 - fadeToBlackPanel.Alpha;
        return fadeToBlackPanel.Alpha == blackness;
    }
}
