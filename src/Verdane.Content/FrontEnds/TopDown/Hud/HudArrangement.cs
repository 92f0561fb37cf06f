namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Where the parts of the HUD stand and how large they are.</summary>
internal abstract class HudArrangement
{
    /// <summary>The width of what is being said, and of how a quest ended.</summary>
    public abstract float TalkWidth { get; }

    /// <summary>How far to the right of the middle, and above the bottom edge, that stands.</summary>
    public abstract Vector2 TalkPlace { get; }

    /// <summary>How far above the middle of the screen a new level is announced.</summary>
    public abstract float LevelUpHeight { get; }

    /// <summary>How far above the bottom edge the held hint and the detector's light show, below the player's feet.</summary>
    public abstract float HintHeight { get; }

    public abstract float MapSize { get; }

    /// <summary>How large the buttons are that open the menu and its pages.</summary>
    public abstract float ShortcutSize { get; }

    /// <summary>How the same buttons are lined up beside the map.</summary>
    public abstract Axis ShortcutAxis { get; }

    /// <summary>The room for keys to the left of the same buttons.</summary>
    public virtual float KeyRoom => 0;

    /// <summary>Whether there is no room under the equipment wheels for what belongs to them.</summary>
    public virtual bool IsLow => false;

    /// <summary>The size of the held item's picture, beside its ammunition.</summary>
    public abstract float ReadoutPicture { get; }

    /// <summary>The key that does the same as a button.</summary>
    public virtual Image? Key(ButtonContext control, float size = 20) => null;

    public abstract StackLayout MapCorner(StackLayout shortcuts, UiRect map, StackLayout tracker);

    /// <summary>Puts the held item's readout where it belongs.</summary>
    /// <param name="amount">The number in it.</param>
    /// <param name="controls">What <see cref="TouchControls"/> has built.</param>
    public abstract StackLayout HeldItemCorner(StackLayout readout, Label amount, UiRect controls);

    /// <summary>Adds to a part that can be clicked what it needs amid a fight.</summary>
    public virtual void AddToClickable(SceneObject part) { }

    /// <summary>Adds to an equipment wheel what else points at its sectors.</summary>
    public virtual void AddToWheel(SceneObject wheel, ItemWheelViewController view, MinMax<float> reach) { }
}
