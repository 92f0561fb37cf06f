namespace Verdane.Game.Social;

/// <summary>
/// The HUD's chat panel. Closed, it shows each new line for a while; Enter opens it and sends, Escape or a click outside closes it.
/// </summary>
public sealed class RelayChatUI : Component, ITapTarget
{
    [Wired] internal TextField input;
    [Wired] internal Button sendButton;
    [Wired] internal Label messagesText;

    /// <summary>The lines that have just come, shown while the panel is closed.</summary>
    [Wired] internal Label newsText;
    [Wired] internal UiGroup newsPlate;
    [Wired] internal UiMask mask;
    [Wired] internal ScrollView scrollRect;
    [Wired] internal Image backgroundImage;
    [Wired] internal Layout messagesLayout;
    [Wired] internal Image chatIconImage;
    [Wired] internal Sprite openChatIcon;
    [Wired] internal Sprite closeChatIcon;
    [Wired] internal Image chatRaycastTargetImage;
    [Wired] internal RelayChatMessagesManager messagesManager;
    internal MinMax<Edges> chatFieldPadding;

    /// <summary>A hand that has to point at everything closes the panel itself, and says when it wants a keyboard.</summary>
    internal bool isWorkedByHand;

    private readonly BoundAction mouseClickAction = new BoundAction("ChatClick", ActionKind.Button).Bind("<Mouse>/leftButton");
    private ChatNews news = null!;
    private int submitFrame = -1;

    public event Action<bool>? OnFocusChanged;

    /// <summary>Raised while the panel opens or closes.</summary>
    public event Action<bool>? OnOpenChanged;

    public bool IsFocused { get; private set; }

    /// <summary>Follows the look a frame late, so that the key that opened or closed the panel is not handled twice.</summary>
    public bool IsOpened { get; private set; }

    /// <summary>What cannot be sent stays in the field.</summary>
    public void SendMessage()
    {
        if (!RelayChatClient.CanChat)
            return;
        RelayChatMessagesManager.SendChatMessage(input.Text);
        input.SetQuietly("");
        if (!isWorkedByHand)
            input.BeginEditing();
    }

    /// <summary>For the chat button, where there is no Enter key.</summary>
    public void Toggle()
    {
        if (IsOpened)
            HandleEscape();
        else
            Open(isTyping: !isWorkedByHand);
    }

    public void HandleEnter()
    {
        if (!IsOpened)
        {
            // It takes what is marked, if anything is.
            if (!Focus.TakesKeys)
                Open(isTyping: true);
        }
        else if (submitFrame != Time.Frame)
        {
            submitFrame = Time.Frame;
            (input.Text.Length == 0 ? (Action)HandleEscape : SendMessage)();
        }
    }

    public void HandleEscape()
    {
        if (IsOpened && UiWindow.IsUIClosed())
            SetOpen(false);
    }

    public void OnTap(UiPointer pointer) => input.BeginEditing();

    protected override void OnCreate()
    {
        news = new ChatNews(newsText, newsPlate);
        sendButton.Clicked.Add(SendMessage);
        input.EditingBegan.Add(OnInputSelect);
        input.EditingEnded.Add(OnInputDeselect);

        // While the field is being edited, keys reach it and not the game's actions.
        input.Submitted.Add(_ => HandleEnter());
        mouseClickAction.Performed += HandleClick;
    }

    protected override void OnEnable()
    {
        messagesManager.OnMessagesListChanged += ReloadMessages;
        InputController.Instance.OnEnterButton += HandleEnter;
        InputController.Instance.OnEscButton += HandleEscape;
        mouseClickAction.Enable();
    }

    protected override void OnStart()
    {
        ToggleChatVisuals(false);
        Object.SetActive(!RoomSettingsController.Instance.IsSinglePlayer);
    }

    protected override void OnFrame() => news.Update(isHidden: IsOpened);

    protected override void OnDisable()
    {
        messagesManager.OnMessagesListChanged -= ReloadMessages;
        InputController.Current?.OnEnterButton -= HandleEnter;
        InputController.Current?.OnEscButton -= HandleEscape;
        mouseClickAction.Disable();
    }

    private void Open(bool isTyping)
    {
        if (!UiWindow.IsUIClosed())
            return;
        SetOpen(true);
        if (isTyping)
            input.BeginEditing();
    }

    private void SetOpen(bool isOpened)
    {
        OnOpenChanged?.Invoke(isOpened);
        ToggleChatVisuals(isOpened);
        if (!isOpened)
            input.EndEditing();
        StartRoutine(SetIsOpenedState(isOpened));
    }

    private IEnumerator<Wait> SetIsOpenedState(bool isOpened)
    {
        yield return Wait.Frame;
        IsOpened = isOpened;
    }

    private void HandleClick(BoundAction click)
    {
        if (!isWorkedByHand && Pointers.HitAt(Inputs.Mouse.Position).Object?.IsInside(Object) != true)
            HandleEscape();
    }

    private void OnInputSelect() => SetFocused(true);

    private void OnInputDeselect(string text)
    {
        SetFocused(false);
        if (BackStack.IsPressed)
            HandleEscape();
    }

    private void SetFocused(bool focused)
    {
        IsFocused = focused;
        OnFocusChanged?.Invoke(focused);
    }

    private void ToggleChatVisuals(bool isOpened)
    {
        chatIconImage.Sprite = isOpened ? closeChatIcon : openChatIcon;
        chatRaycastTargetImage.Enabled = isOpened;
        mask.Enabled = !isOpened;
        scrollRect.Bar?.Object.GetOrAdd<UiGroup>().Show(isOpened);
        SetFocused(isOpened);
        input.Object.SetActive(isOpened);
        sendButton.Object.SetActive(isOpened);
        backgroundImage.Enabled = isOpened;
        messagesLayout.Padding = isOpened ? chatFieldPadding.Max : chatFieldPadding.Min;
        scrollRect.Object.GetOrAdd<UiGroup>().Show(isOpened);
    }

    private void ReloadMessages(RelayChatMessageData[] messages)
    {
        messagesText.Text = string.Join('\n', messages.Select(message => message.ToLine()));
        news.Add(messages[^1].ToLine());
    }
}
