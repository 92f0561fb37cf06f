/*
 * Holds the handlers behind the panel's Game page, which change something in the game and then say
 * so through DevReport. Whether spawners and screen are on is remembered here, while signposts and
 * needs are flipped where the game itself keeps them. OnCreate fills the frame rate switch and
 * ties it to SetFPSLimit.
 */
namespace Verdane.Development;

/// <summary>Switches parts of the game off and on.</summary>
public sealed class DevGameTools : Component
{
    [Wired] internal TutorialsListContainer tutorialList;
    [Wired] internal Label toggleSpawnersButtonText;
    [Wired] internal MultiOptionsSwitch fpsLimitsSwitch;

    /// <summary>
    /// Both flags start as true, so the first press of either button switches off.
    /// </summary>
    private bool isSpawnersActive = true;
    private bool isUIActive = true;

    public void ToggleSpawners()
    {
        if (isSpawnersActive)
            EnemySpawnersController.Instance.DisableAllSpawners();
        else
            EnemySpawnersController.Instance.EnableAllSpawners();
        // Flipped after the call, so that the label names what the next press does: once the
        // spawners are off, it reads "Enable Enemy Spawners".
        isSpawnersActive = !isSpawnersActive;
        toggleSpawnersButtonText.Text = isSpawnersActive ? "Disable Enemy Spawners" : "Enable Enemy Spawners";
        DevReport.Say(isSpawnersActive ? "Enemies come again." : "The enemies who were not after anybody are gone, and no more come.");
    }

    public void SetFastTravelVisibility()
    {
        // Flips the manager's own state and reads it back for the report, so there is no copy here
        // to fall out of step.
        FastTravelManager.Instance.IsActive = !FastTravelManager.Instance.IsActive;
        DevReport.Say(FastTravelManager.Instance.IsActive ? "The signposts are back." : "The signposts are gone.");
    }

    public void AddAllPlacesAsKnown()
    {
        FastTravelManager.Instance.UnlockAllLocations();
        DevReport.Say("You know every signpost.");
    }

    public void UnlockAllTutorials()
    {
        // The report gives the length of the whole list, including guides that were already seen.
        tutorialList.allTutorials.ForEach(tutorial => PlayerSaveController.CurrentPlayerSave.TryAddTutorialAsSeen(tutorial.Id));
        DevReport.Say($"All {tutorialList.allTutorials.Count} guides are in the menu.");
    }

    public void SwitchPlayersNeeds()
    {
        GlobalSettings.disablePlayerNeeds = !GlobalSettings.disablePlayerNeeds;
        DevReport.Say(GlobalSettings.disablePlayerNeeds ? "Nobody gets hungry, thirsty or tired." : "Hunger and thirst are back.");
    }

    public void ToggleUI()
    {
        // Leaves before the flag is flipped, so a press without a screen does not count as a
        // change.
        if (HUDManager.Controls is not { } screen)
        {
            DevReport.Say("There is no screen to clear in a headset.");
            return;
        }

        isUIActive = !isUIActive;
        screen.SetHUDActive(isUIActive);
        // Looks the curtains and trails up at each press instead of keeping a list, and gives them
        // all the same state as the HUD.
        foreach (var curtain in Stage.FindAll<HudCurtain>())
            curtain.Enabled = curtain.canvas.Enabled = isUIActive;
        foreach (var trail in Stage.FindAll<PulsLine>())
            trail.line.Enabled = isUIActive;
        DevReport.Say(isUIActive ? "The screen is as it was." : "Nothing but the world is on the screen.");
    }

    public void SetFPSLimit(int option)
    {
        // The option is the number of the enum value, as OnCreate registered it, so the cast gives
        // the same preset back.
        FrameRateLimiter.SetPresetFrameRate((FrameRateLimitValues)option);
        DevReport.Say($"FPS limit change to: {Display.FrameCap}");
    }

    public void ClearPlayerPrefsy()
    {
        UserGameSettings.SetDefault();
        DevReport.Say("All settings are what they were at first.");
    }

    protected override void OnCreate()
    {
        // The options are bare enum names and are to be shown as they stand.
        fpsLimitsSwitch.localizeValues = false;
        foreach (var preset in Enum.GetValues<FrameRateLimitValues>())
            fpsLimitsSwitch.AddOption((int)preset, $"{preset}");
        // The handler is added only after the first value is set, so that filling the switch
        // neither changes the frame rate nor sends a report.
        fpsLimitsSwitch.SetValue(0);
        fpsLimitsSwitch.onClickEvent += SetFPSLimit;
    }
}
