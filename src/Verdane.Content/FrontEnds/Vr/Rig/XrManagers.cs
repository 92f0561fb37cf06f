using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What reads the headset and its controllers for as long as the game runs.</summary>
internal static class XrManagers
{
    private static readonly Template Sound = new("HandledSound", root => root.AddSpeaker());

    public static void Add(SceneDraft scene)
    {
        VrLayers.Apply();

        // The managers below look for it as soon as they wake.
        XrSession.Start();

        var fingers = new PLMFingerSettings();
        fingers.Reset();
        scene.Add(new PLMInputManager
        {
            FingerSettings = fingers,
            ControllerOffsets = HandSettings.InControllers,
            OculusInputMap = new PLMInputSettings { JoystickAxis = InputAxes.Primary2DAxis, TrackPadAxis = InputAxes.Secondary2DAxis },
        });
        scene.Add(new PLMGlobalInputs());
        scene.Add(new PLMControllerEvents());
        scene.Add(new PLMTimeManager());
        scene.Add(new PLMManager());
        scene.Add(new SFXPlayer { SFXReferenceSource = Sound, SFXSourceCount = 16 });

        // The framework takes the settings that exist by the time it first asks.
        _ = HandSettings.Framework;
    }
}
