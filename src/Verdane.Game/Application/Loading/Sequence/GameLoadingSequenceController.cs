/*
 * Drives the steps through their Completed events: OnCreate initializes and subscribes to them
 * all, blinds the camera and runs the first, and each completion then starts the first step in the
 * list that is still incomplete. When none is left, FinishSequence sets IsComplete.
 */
namespace Verdane.Game.Application;

/// <summary>Runs a map's loading steps, with the camera blinded, and reports when all have completed.</summary>
public sealed class GameLoadingSequenceController : Component
{
    [Wired] internal Camera mainCamera;
    internal Backdrop loadingFlags = Backdrop.Color;
    internal LayerMask loadingCulling;
    internal List<IMapInitializationSequenceStep> initializationSteps = [];

    public bool IsComplete { get; private set; }

    protected override void OnCreate()
    {
        foreach (var step in initializationSteps)
        {
            step.Initialize();
            step.Completed += RunNextStep;
        }

        // Follows the Initialize calls because DisableLoadingVisualsStep reads the camera's normal
        // settings there.
        InitializeSequence();
        initializationSteps[0].Run();
    }

    private void InitializeSequence() => (mainCamera.Layers, mainCamera.Backdrop) = (loadingCulling, loadingFlags);

    private void RunNextStep()
    {
        // Searching from the start means that a step completing out of turn makes the one still
        // pending before it run again.
        if (initializationSteps.Find(step => !step.IsCompleted) is { } next)
            next.Run();
        else
            FinishSequence();
    }

    private void FinishSequence()
    {
        IsComplete = true;
        initializationSteps.ForEach(step => step.Completed -= RunNextStep);
        if (!PlayerSaveController.CurrentPlayerSave.IsPvp)
            PlayerSaveController.CurrentPlayerSave.IsFirstLaunch = false;
    }
}
