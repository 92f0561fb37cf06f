/*
 * Takes one notification through its life, a step in each late frame. Init resets the state and
 * starts the growth; at full height the alpha climbs to maxAlphaValue and the display time runs on
 * until ShouldDespawnNotification starts the same animation with a target of 0. Once faded out it
 * raises OnFadeOutFinished, where its owner can take it back. Its place follows from
 * NextNotification, so a chain of them slides along as the newest grows. A reused view needs Init
 * again, or it keeps its old alpha, timer and link.
 */
namespace Verdane.Game.Hud;

/// <summary>One notification: it grows to its height, fades in, stays a while and fades out.</summary>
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

    private int displayDirectionMultiplier;
    private bool shouldDestroy;
    private float displayTimeCounter;
    private bool isAnimating;
    private float targetAlpha;
    private float grownShare;

    public event Action<PlayerNotification>? OnFadeOutFinished;

    public VRNotificationData NotificationData { get; private set; } = null!;

    /// <summary>The newer one that this one makes room for.</summary>
    public PlayerNotification? NextNotification { get; set; }

    public Label Title => title;
    public bool IsLeaving => targetAlpha == 0;

    /// <summary>The room it takes so far; it grows from nothing, which slides the older ones away.</summary>
    private float CurrentHeight => rectTransform.Height * grownShare;

    public void Init(int displayDirectionMultiplier)
    {
        this.displayDirectionMultiplier = displayDirectionMultiplier;
        canvasGroup.Alpha = 0;
        NextNotification = null;
        shouldDestroy = false;
        displayTimeCounter = 0;
        grownShare = 0;
        rectTransform.Offset = Vector2.Zero;
        // Moves it behind its siblings in the parent's order; it must already have a parent here.
        Object.SiblingIndex = Object.Parent!.Children.Length - 1;
        InitializeAnimation(maxAlphaValue);
    }

    public virtual void SetupNotificationData(VRNotificationData data)
    {
        var look = data.PredefinedData;
        NotificationData = data;
        ShowTitle();
        description.Text = string.IsNullOrEmpty(data.CustomDescription) ? look.Description : data.CustomDescription;
        description.Object.SetActive(description.Text.Length > 0);
        icon.Sprite = data.CustomIcon ?? look.DefaultIcon;
        titleFontController.MaterialId = look.DominantFontMaterialId;
    }

    public void ShowTitle()
    {
        var data = NotificationData;
        var text = string.IsNullOrEmpty(data.CustomTitle) ? data.PredefinedData.Title : data.CustomTitle;
        // A count of 3 gives the title followed by (3), and a count of 1 adds nothing.
        title.Text = data.TotalSameNotificationCount > 1 ? $"{text} ({data.TotalSameNotificationCount})" : text;
    }

    public void RefreshNotificationTimer() => displayTimeCounter = 0;

    /// <summary>
    /// Only marks it: the fade waits for minDisplayTime, and refreshing the timer starts that wait
    /// again.
    /// </summary>
    public void ForceDestroy() => shouldDestroy = true;

    protected override void OnLateFrame()
    {
        // The clock stands still while the notification is out of view. Before any data is set the
        // pattern does not match, so the clock runs.
        if (NotificationData is not { PredefinedData.IsInView: false })
            displayTimeCounter += Time.Delta;

        // A running animation is finished first, so a fade-in is not cut short by a push.
        if (!isAnimating && ShouldDespawnNotification())
            InitializeAnimation(0);
        ChangePosition();
        if (isAnimating)
            AnimateNotification();
    }

    private void InitializeAnimation(float targetAlphaValue) => (isAnimating, targetAlpha) = (true, targetAlphaValue);

    /// <summary>It comes into view once the older ones have made room, as neither could be read on top of the other.</summary>
    private void AnimateNotification()
    {
        UpdateElementHeight();
        // When fading out the share is already 1, so the alpha begins to fall at once.
        if (grownShare == 1)
            UpdateCanvasAlphaValue();
        // While it grows, alpha is 0 and the target is not, which keeps this from ending early.
        // The exact comparison relies on Approach landing on the target.
        if (canvasGroup.Alpha == targetAlpha)
            FinishAnimating();
    }

    private void FinishAnimating()
    {
        isAnimating = false;
        grownShare = 1;
        if (GetIsFadedOut())
            OnFadeOutFinished?.Invoke(this);
    }

    /// <summary>
    /// With the default times, one pushed out at 0.4 seconds stays until 1 second, and one left
    /// alone goes after 4.
    /// </summary>
    private bool ShouldDespawnNotification() => displayTimeCounter > displayTime || (shouldDestroy && displayTimeCounter >= minDisplayTime);

    private bool GetIsFadedOut() => canvasGroup.Alpha == 0;

    /// <summary>
    /// Scaling the step by maxAlphaValue makes a full fade last fadeTime, whatever the maximum is.
    /// </summary>
    private void UpdateCanvasAlphaValue() =>
        canvasGroup.Alpha = Scalar.Approach(canvasGroup.Alpha, targetAlpha, maxAlphaValue * Time.Delta / fadeTime);

    private void UpdateElementHeight() => grownShare = Scalar.Approach(grownShare, 1, Time.Delta / liftUpTime);

    /// <summary>
    /// If the next one has offset 0, height 100 and a grown share of 0.5, a multiplier of 1 puts
    /// this one at 50 and -1 at -50.
    /// </summary>
    private void ChangePosition() => rectTransform.Offset = NextNotification is { } next
        ? next.rectTransform.Offset + Vector2.UnitY * next.CurrentHeight * displayDirectionMultiplier
        : Vector2.Zero;
}
