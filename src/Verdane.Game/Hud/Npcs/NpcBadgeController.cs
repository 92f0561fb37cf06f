/*
 * Drives one badge that all NPCs share, so what it shows belongs to a single current owner. An
 * NpcUIController takes it with Show, registers its actions and sets either the interaction text
 * or the row of buttons, then gives it back with Hide, which raises OnFreed so that another NPC
 * nearby can take over. Clicks go through a table of actions that the owner fills, while the
 * buttons themselves are wired once on creation. Show does not set the interaction text, so the
 * owner has to do that next.
 */
namespace Verdane.Game.Hud;

/// <summary>The one badge that hangs over whichever NPC the player walked up to last, with what can be done there.</summary>
public sealed class NpcBadgeController : Component, ILocalizationCallbackInvoker
{
    private const string DefaultInteractionLocalizationKey = "Interact";

    [Wired] internal SceneObject nameBadge;
    [Wired] internal Label interactionText;
    [Wired] internal SceneObject interactionTextGameObject;
    [Wired] internal SceneObject buttons;
    [Wired] internal SceneObject interactionsUI;
    [Wired] internal GUIPositionController overlayGUIPositionController;
    [Wired] internal Image imageContainer;
    [Wired] internal Label npcNameContainer;
    [Wired] internal Label npcProfessionContainer;
    [Wired] internal SceneObject remark;
    [Wired] internal Label remarkText;
    internal List<ButtonToType> buttonsList = [];

    /// <summary>
    /// Holds the action for each button type. It is read at the moment of the click, so a new owner
    /// can replace an entry without touching the button's own handlers.
    /// </summary>
    private readonly Dictionary<NpcInteractionType, WiredEvent> actions = [];
    /// <summary>
    /// Null while the badge is free. Show replaces it without asking or telling the previous owner.
    /// </summary>
    private NpcUIController? currentOwner;

    /// <summary>Raised when the player has left the owner, for others whom they still stand beside.</summary>
    public event Action? OnFreed;

    public Action<string>? OnTextLocalized { get; set; }

    /// <summary>True while the interaction text is shown.</summary>
    public bool IsShown { get; private set; }

    /// <summary>What the badge says that there is to do, while it does.</summary>
    public string? Prompt => IsShown && interactionTextGameObject.IsActive ? interactionText.Text : null;

    /// <summary>From when the player walks up to somebody until they leave.</summary>
    public bool IsOverSomebody => currentOwner is not null;

    /// <summary>Where the player chooses among several things to do, while they can.</summary>
    public Transform? OpenChoice =>
        currentOwner is not null && buttons.IsActiveInHierarchy && HasActiveInteraction() ? buttons.Transform : null;

    /// <summary>Whether the mark lies over any of it.</summary>
    public bool IsUnder(UiRect mark) => IsOverSomebody && Camera.Main?.ToScreen(Transform.Position).Z > 0
        && UiRect.Of(Object) is { DrawnAlpha: > 0 } badge && badge.ScreenArea.Overlaps(mark.ScreenArea);

    public bool IsOwnedBy(NpcUIController npc) => currentOwner == npc;

    public void Show(NpcDescription description, bool isQuestBadge, NpcUIController npcUIController)
    {
        SetupNPCBadge(description, isQuestBadge);
        SetNameBadgeActive(true);
        ShowRemark(null);
        // A choice that the previous owner had open must not stay on screen under the new name.
        buttons.SetActive(false);
        currentOwner = npcUIController;
        overlayGUIPositionController.Place(npcUIController.NameBadgeTransform);
        DestinationIndicatorController.Current?.HideIndicatorButOnlyVisually(true, this);
    }

    public void Hide(NpcUIController requester)
    {
        // An NPC that the player leaves after the badge has passed to another must not clear it
        // from the new owner.
        if (requester != currentOwner)
            return;
        currentOwner = null;
        DisableInteractionText();
        SetAllButtonsActive(false);
        buttons.SetActive(false);
        SetNameBadgeActive(false);
        ShowRemark(null);
        overlayGUIPositionController.Place((Transform?)null);
        DestinationIndicatorController.Current?.HideIndicatorButOnlyVisually(false, this);
        // Raised last, because a listener may call Show at once. Any clearing done after that
        // would wipe the new owner's badge.
        OnFreed?.Invoke();
    }

    public void SetupNPCBadge(NpcDescription description, bool isQuestBadge)
    {
        var color = isQuestBadge ? description.QuestIconColor : description.DefaultIconColor;
        imageContainer.Sprite = isQuestBadge ? description.QuestIcon : description.Icon;
        imageContainer.Color = color;
        npcNameContainer.Text = NPCInfo.NameOf(description.Name);
        npcProfessionContainer.Text = LocalizationController.Text(description.Profession);
        SetupButtonColor(NpcInteractionType.StoryQuest, color);
    }

    /// <summary>Small talk has no subtitle panel; its few words stand between the name and the prompt.</summary>
    public void ShowRemark(string? textKey)
    {
        remark.SetActive(textKey is not null);
        if (textKey is not null)
            remarkText.Text = LocalizationController.Text(textKey);
    }

    public void SetupNPCButtonIcon(NpcInteractionType buttonType, NpcDescription description) =>
        Find(buttonType)?.Icon.Sprite = description.Icon;

    public void SetButtonAction(NpcInteractionType buttonType, WiredEvent onClick) => actions[buttonType] = onClick;

    public void SetButtonInteractable(NpcInteractionType buttonType, bool isInteractable)
    {
        // The type must have an entry in buttonsList, since a missing one fails here, whereas the
        // setters for icon and color skip it.
        var button = Find(buttonType)!.Button;
        button.Interactable = isInteractable;
        // Visibility and Interactable change together, which lets HasActiveInteraction judge by
        // Interactable alone.
        button.Object.SetActive(isInteractable);
    }

    public void SetAllButtonsActive(bool isActive) => buttonsList.ForEach(entry => SetButtonInteractable(entry.Type, isActive));

    public void SetNameBadgeActive(bool isActive) => nameBadge.SetActive(isActive);

    public void SetButtonsActive(bool isActive) => buttons.SetActive(isActive);

    public void SetInteractionsUIActive(bool isActive)
    {
        interactionsUI.SetActive(isActive);
        IsShown = isActive;
    }

    public void SetInteractionText(NpcInteractionType buttonType)
    {
        SetInteractionsUIActive(true);
        interactionText.Text = GetButtonText(buttonType);
        // Needed besides the call above, since DisableInteractionText switches off the text object
        // itself and SetInteractionsUIActive does not bring it back.
        interactionTextGameObject.SetActive(true);
        OnTextLocalized?.Invoke(interactionText.Text);
    }

    /// <summary>
    /// MultipleInteraction stands for a choice and takes the general text instead of a button's.
    /// Every other type must have an entry in buttonsList.
    /// </summary>
    public string GetButtonText(NpcInteractionType interactionType) => interactionType == NpcInteractionType.MultipleInteraction
        ? LocalizationController.Text(DefaultInteractionLocalizationKey)
        : Find(interactionType)!.ButtonText;

    public void DisableInteractionText()
    {
        // Leaves interactionsUI as it is and hides only the text, so that SetInteractionUI can put
        // the buttons in its place.
        IsShown = false;
        interactionTextGameObject.SetActive(false);
    }

    /// <summary>Replaces the interaction text with the buttons.</summary>
    public void SetInteractionUI()
    {
        DisableInteractionText();
        // The row opens only if some button is interactable, so the owner has to update the
        // buttons before it calls this.
        buttons.SetActive(HasActiveInteraction());
    }

    /// <summary>Puts the interaction text back in place of the buttons.</summary>
    public void CloseChoice() => currentOwner?.ResetInteractions();

    protected override void OnCreate()
    {
        // Nothing is on offer until an owner enables it. The handlers below look up the action
        // anew at each click and do nothing for a type that has none.
        SetAllButtonsActive(false);
        foreach (var entry in buttonsList)
            entry.Button.Clicked.Add(() => actions.GetValueOrDefault(entry.Type)?.Raise());
    }

    private bool HasActiveInteraction() => buttonsList.Exists(entry => entry.Button.Interactable);

    private void SetupButtonColor(NpcInteractionType buttonType, Color color) => Find(buttonType)?.Icon.Color = color;

    private ButtonToType? Find(NpcInteractionType type) => buttonsList.Find(entry => entry.Type == type);

    public sealed record ButtonToType(NpcInteractionType Type, Button Button, Image Icon, string ButtonTextKey)
    {
        /// <summary>
        /// Translated at each read, so setting the text again after a change of language is enough
        /// to update it.
        /// </summary>
        public string ButtonText => LocalizationController.Text(ButtonTextKey);
    }
}
