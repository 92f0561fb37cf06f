namespace Verdane.Game.Quests;

/// <summary>One page of a popup tutorial. The placeholders in its texts stand for the controls in their contexts.</summary>
public sealed record TutorialStep(TutorialStep.ContextDescription RightSideDescription, params TutorialStep.ShowcaseData[] Showcases)
{
    private static string Format(string? key, ButtonContext[] contexts)
    {
        var text = LocalizationController.Text(key);
        return contexts.Length == 0 ? text : ControlsIconKeyFormatter.Instance.Format(text, contexts);
    }

    public sealed record ContextDescription(string? TextKey, params ButtonContext[] Contexts)
    {
        public string Text => Format(TextKey, Contexts);
    }

    public sealed record TextButtonContext(string? TopTextKey, string? BottomTextKey, params ButtonContext[] Contexts)
    {
        public string TopText => Format(TopTextKey, Contexts);

        public string BottomText => Format(BottomTextKey, Contexts);
    }

    public sealed record ShowcaseData(Sprite? Thumbnail, TextButtonContext ThumbnailCaption)
    {
        /// <summary>Without a thumbnail, the picture of the caption's first control.</summary>
        public Sprite? Picture => Thumbnail ?? (ThumbnailCaption.Contexts is [var context and not ButtonContext.None, ..]
            ? ControlsImageSwitcher.Instance.GetCaption(context)
            : null);
    }
}
