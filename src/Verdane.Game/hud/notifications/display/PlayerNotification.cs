/*
 * Init resets the state and SetupNotificationData fills in the look. From then on OnLateFrame
 * advances the timers, decides when to leave, fades, places the notification and raises
 * OnFadeOutFinished once it is invisible. NextNotification links each one to a newer one, whose
 * offset and growing height push it along.
 */
namespace Verdane.Game.Hud;

/// <summary>One notification: it fades in while it grows to its height, stays a while and fades out.</summary>
public class PlayerNotification : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal Image icon;
    [Wired] internal Label description;
    [Wired] internal Label title;
    [Wired] internal FontController titleFontController;
    [Wired] internal UiRect rectTransform;
    internal float fadeTime = 0.3f;
    internal float maxAlphaValue = 1;
    internal float liftUpTime = 0.15f;
    internal float displayTime = 4;

    /// <summary>How long it stays even when it is pushed out.</summary>
    internal float minDisplayTime = 1;

    /// <summary>
    /// A factor on the height of the newer one: 1 stacks older ones towards positive Y, -1 the
    /// other way.
    /// </summary>
    private int displayDirectionMultiplier;
    private bool shouldDestroy;
    private float displayTimeCounter;
    private float age;

    public event Action<PlayerNotification>? OnFadeOutFinished;

    public VRNotificationData NotificationData { get; private set; } = null!;

    /// <summary>The newer one that this one makes room for.</summary>
    public PlayerNotification? NextNotification { get; set; }

    public Label Title => title;
    public bool IsLeaving { get; private set; }

    /// <summary>The room it takes so far; it grows from nothing, which slides the older ones away.</summary>
    private float CurrentHeight => rectTransform.Height * Scalar.Clamp01(age / liftUpTime);

    public void Init(int displayDirectionMultiplier)
    {
        this.displayDirectionMultiplier = displayDirectionMultiplier;
        canvasGroup.Alpha = 0;
        NextNotification = null;
        shouldDestroy = false;
        IsLeaving = false;
        displayTimeCounter = 0;
        age = 0;
        rectTransform.Offset = Vector2.Zero;
        // Becomes the last of its siblings, so it must already have a parent.
        Object.SiblingIndex = Object.Parent!.Children.Length - 1;
    }

    public virtual void SetupNotificationData(VRNotificationData data)
    {
        var look = data.PredefinedData;
        // Has to come before ShowTitle, which reads it.
        NotificationData = data;
        ShowTitle();
        description.Text = string.IsNullOrEmpty(data.CustomDescription) ? look.Description : data.CustomDescription;
        description.Object.SetActive(description.Text.Length > 0);
        icon.Sprite = data.CustomIcon ?? look.icon;
        titleFontController.MaterialId = look.dominantFontMaterialId;
    }

    public void ShowTitle()
    {
        var data = NotificationData;
        var text = string.IsNullOrEmpty(data.CustomTitle) ? data.PredefinedData.Title : data.CustomTitle;
        // A count of 3 adds " (3)" to the title; a count of 1 adds nothing.
        title.Text = data.TotalSameNotificationCount > 1 ? $"{text} ({data.TotalSameNotificationCount})" : text;
    }

    /// <summary>
    /// Restarts the display time but not age, so it does not grow again. It cannot call back one
    /// that is already leaving.
    /// </summary>
    public void RefreshNotificationTimer() => displayTimeCounter = 0;

    /// <summary>
    /// Only a request: minDisplayTime must still pass, counted from the last refresh.
    /// </summary>
    public void ForceDestroy() => shouldDestroy = true;

    protected override void OnLateFrame()
    {
        age += Time.Delta;
        displayTimeCounter += Time.Delta;
        // Once true it stays true until Init. The age check gives the fade-in its time first.
        IsLeaving |= age >= fadeTime && ShouldDespawnNotification();
        UpdateCanvasAlphaValue();
        ChangePosition();
        if (GetIsFadedOut())
            OnFadeOutFinished?.Invoke(this);
    }

    /// <summary>
    /// With the default times it goes after 4 seconds, or from 1 second on when pushed out.
    /// </summary>
    private bool ShouldDespawnNotification() => displayTimeCounter > displayTime || (shouldDestroy && displayTimeCounter >= minDisplayTime);

    private bool GetIsFadedOut() => IsLeaving && canvasGroup.Alpha == 0;

    private void UpdateCanvasAlphaValue() =>
        canvasGroup.Alpha = Scalar.Approach(canvasGroup.Alpha, IsLeaving ? 0 : maxAlphaValue, maxAlphaValue * Time.Delta / fadeTime);

    /// <summary>
    /// With the newer one at offset 40, a current height of 20 and a direction of 1, this one lands
    /// at 60.
    /// </summary>
    private void ChangePosition() => rectTransform.Offset = NextNotification is { } next
        ? next.rectTransform.Offset + Vector2.UnitY * next.CurrentHeight * displayDirectionMultiplier
        : Vector2.Zero;
}
