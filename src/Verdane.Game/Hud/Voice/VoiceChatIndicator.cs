namespace Verdane.Game.Hud;

/// <summary>Shows that the local player is being heard: a microphone, or a walkie-talkie on the channel that reaches everyone.</summary>
public sealed class VoiceChatIndicator : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal SceneObject microphoneImage;
    [Wired] internal SceneObject walkieTalkieImage;

    /// <summary>For an icon in the world, which hangs before the camera; zero leaves it where it is on the screen.</summary>
    internal float distanceInFrontPlayer;

    internal float yPositionOffset;

    /// <summary>The local player's voice, while the icon is shown.</summary>
    private IGlobalVoice? voice;

    private static Transform MainCameraTransform => CameraController.Instance.MainCamera.Transform;

    public void SetIndicatorActive(PlayerId player, IPlayerCustomProperties properties)
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } local || local.Authority != player)
            return;
        var isShown = properties.IsSpeaking && UserGameSettings.Settings.enableVoiceChatIndicator;
        canvasGroup.Alpha = isShown ? 1 : 0;
        if (isShown)
            RegisterIconUpdate(local);
        else
            UnregisterIconUpdate();
    }

    protected override void OnStart()
    {
        PlayerCustomPropertiesController.OnPlayerIsSpeakingChange += SetIndicatorActive;
        canvasGroup.Alpha = 0;
        if (distanceInFrontPlayer > 0)
            SetPosition();
    }

    protected override void OnLateFrame()
    {
        var isGlobal = voice is { IsGlobalVoiceEnabled: true };
        walkieTalkieImage.SetActive(isGlobal);
        microphoneImage.SetActive(!isGlobal);
    }

    protected override void OnDestroy() => PlayerCustomPropertiesController.OnPlayerIsSpeakingChange -= SetIndicatorActive;

    private void RegisterIconUpdate(PlayerController speaker) => voice = speaker.Get<IGlobalVoice>();

    private void UnregisterIconUpdate() => voice = null;

    private void SetPosition()
    {
        var camera = MainCameraTransform;
        Object.SetParent(camera.Object);
        Transform.Position = camera.Position + (camera.Forward + Vector3.Up * yPositionOffset) * distanceInFrontPlayer;
    }
}
