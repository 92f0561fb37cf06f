namespace Verdane.Game.Quests;

/// <summary>
/// Dims the screen around a lesson's target, taps beside it with a hand and types the description. The dimming, the holes, the
/// hand and the hint are floating children, which follow the target as layouts move it.
/// </summary>
public sealed class TutorialOverlay : Component
{
    private const float TapsPerSecond = 1.4f;
    private const float TapReach = 9;
    private const float HintGap = 10;

    /// <summary>Whatever is this many times as wide as high is a line of text or a button with a caption.</summary>
    private const float WideShape = 2;

    /// <summary>How the hand is mirrored to stand at each corner of its target.</summary>
    private static readonly Dictionary<Aligment, Vector3> AlignmentMatrices = new()
    {
        [Aligment.BottomLeft] = new(-1, 1, 1),
        [Aligment.BottomRight] = new(1, 1, 1),
        [Aligment.TopLeft] = new(-1, -1, 1),
        [Aligment.TopRight] = new(1, -1, 1),
    };

    internal float maxTextWidth = 300;
    internal float widthFaloff = 280;
    internal float descriptionDisappearTime = 6;

    /// <summary>A cut-out image: it darkens everything but its own rectangle.</summary>
    [Wired] internal Image dimBackground;

    [Wired] internal Image hole;
    [Wired] internal Image secondaryHole;

    /// <summary>A hand that points at its own top left corner.</summary>
    [Wired] internal Image singleTapImage;

    [Wired] internal Label tutorialText;
    [Wired] internal TypewriterEffect typewriter;

    /// <summary>How far to the right of the middle the description stands while it covers nothing that is pointed at.</summary>
    internal float restingShift;

    private Sprite? originalShape;
    private Spot? mainSpot;
    private Spot? secondarySpot;
    private UiRect? tapTarget;
    private Vector2 side;
    private Vector2 tapDirection;

    public Image DimBackground => dimBackground;

    private UiRect Area => UiRect.Of(Object);

    public void AdjustToElement(TutorialElement element, bool dim)
    {
        HighlightWithSingleTap(element.HintPosition ?? element.HolePosition, element.AligmentData);
        AdjustMask(element.HolePosition, element.SizeMultiplier, element.SizeMultiplierY, element.HoleShape);
        AdjustTextTutorial(element);
        tapDirection = element.AnimationDirection switch
        {
            Direction.Up => Vector2.UnitY,
            Direction.Down => -Vector2.UnitY,
            Direction.Left => -Vector2.UnitX,
            _ => Vector2.UnitX,
        };

        secondarySpot = null;
        secondaryHole.Object.SetActive(element.UseSecondaryHole);
        if (element.UseSecondaryHole)
        {
            CreateSecondaryHole(
                element.SecondaryHolePosition, element.SizeMultiplier2, element.SizeMultiplierY2, element.SecondaryHoleShape);
        }

        dimBackground.Enabled = dim;
    }

    public void AdjustMask(UiRect target, float width, float height, Sprite? shape)
    {
        mainSpot = new Spot(target, width, height);
        hole.Sprite = shape ?? originalShape;
        hole.Enabled = width > 0;
    }

    public void CreateSecondaryHole(UiRect target, float width, float height, Sprite? shape)
    {
        secondarySpot = new Spot(target, width, height);
        secondaryHole.Sprite = shape ?? originalShape;
    }

    public void HighlightWithSingleTap(UiRect target, Aligment aligment)
    {
        tapTarget = target;
        var mirror = AlignmentMatrices[aligment];
        side = new Vector2(mirror.X, -mirror.Y);
        singleTapImage.Transform.LocalScale = mirror;
        singleTapImage.Enabled = true;
    }

    public void AdjustTextTutorial(TutorialElement element)
    {
        tutorialText.Object.SetActive(element.LocalizedText.Length > 0);
        tutorialText.ShowKey(element.LocalizedText);
        var width = tutorialText.PreferredWidth > maxTextWidth ? widthFaloff : tutorialText.PreferredWidth;
        tutorialText.Rect.Size = new Vector2(width, tutorialText.Rect.PreferredHeight(width));
    }

    public void DisplayText(string? text)
    {
        typewriter.Object.SetActive(!string.IsNullOrEmpty(text));
        if (!string.IsNullOrEmpty(text))
            typewriter.StartEffect(text);
    }

    /// <summary>Is up, but neither dims nor points yet.</summary>
    public void ShowBlank(TutorialElement element)
    {
        Object.SetActive(true);
        AdjustMask(element.HolePosition, 0, 0, null);
        dimBackground.Enabled = false;
        DisableSingleTap();
    }

    public void Clear()
    {
        DisableSingleTap();
        Object.SetActive(false);
        DisplayText(null);
    }

    public void DisableSingleTap()
    {
        tapTarget = null;
        singleTapImage.Enabled = false;
        tutorialText.Object.SetActive(false);
    }

    public void DisableFinishTap()
    {
        dimBackground.Enabled = false;
        hole.Enabled = false;
    }

    protected override void OnCreate()
    {
        originalShape = hole.Sprite;
        typewriter.OnFinish += DescriptionShown;
    }

    protected override void OnLateFrame()
    {
        if (mainSpot is { } main && main.Target.Exists())
            FollowHoles(main);
        if (tapTarget.Exists())
            FollowWithHand(tapTarget!);
    }

    private static void Place(UiVisual visual, Vector2 centre, Vector2 size)
    {
        visual.Rect.Size = size;
        visual.Transform.LocalPosition = new Vector3(centre + (visual.Rect.Pivot - new Vector2(0.5f)) * size, 0);
    }

    private void FollowHoles(Spot main)
    {
        var (min, max) = Frame(hole, main);
        if (secondarySpot is { } second && second.Target.Exists())
        {
            var (otherMin, otherMax) = Frame(secondaryHole, second);
            (min, max) = (Vector2.Min(min, otherMin), Vector2.Max(max, otherMax));
        }

        Place(dimBackground, (min + max) / 2, max - min);
        KeepClearOf(min, max);
    }

    /// <summary>The description moves aside from what it would cover, if there is room.</summary>
    private void KeepClearOf(Vector2 min, Vector2 max)
    {
        var words = UiRect.Of(typewriter.Object);
        var (area, (centre, size)) = (Measure(Area), Measure(words));
        var isInTheWay = hole.Enabled && max.Y > centre.Y - size.Y / 2 && min.Y < centre.Y + size.Y / 2;
        var leftwards = MathF.Max(0, area.Centre.X + size.X / 2 + HintGap - min.X);
        var rightwards = MathF.Max(0, max.X + HintGap - area.Centre.X + size.X / 2);
        var (near, far) = leftwards < rightwards ? (-leftwards, rightwards) : (rightwards, -leftwards);
        var aside = !isInTheWay ? restingShift : IsFree(near) ? near : IsFree(far) ? far : restingShift;
        words.Offset = words.Offset with { X = aside };

        bool IsFree(float offset) => MathF.Abs(offset) < (area.Size.X - size.X) / 2 && !IsOverControls(words, offset);
    }

    /// <summary>The stick and the buttons are what most lessons are about.</summary>
    private static bool IsOverControls(UiRect words, float offset)
    {
        var (low, high) = (words.ToScreen(Vector2.Zero), words.ToScreen(Vector2.One));
        var shift = new Vector2((offset - words.Offset.X) * (high.X - low.X) / words.Width, 0);
        return HUDManager.Current?.IsCrowded(low + shift, high + shift) == true;
    }

    private (Vector2 Min, Vector2 Max) Frame(Image image, Spot spot)
    {
        var (centre, size) = Measure(spot.Target);
        size *= new Vector2(spot.Width, spot.Height == 0 ? spot.Width : spot.Height);
        Place(image, centre, size);
        return (centre - size / 2, centre + size / 2);
    }

    private void FollowWithHand(UiRect target)
    {
        var handSize = singleTapImage.Rect.Size;
        var (centre, size) = Measure(target);
        singleTapImage.Enabled = size != Vector2.Zero;

        // The tip stops a little short of the middle, which is what the player is meant to see. A wide target has its words there,
        // and often others above and below, so that the hand stays outside its corner.
        var isWide = size.X > WideShape * size.Y;
        var hand = centre + side * (isWide ? (size + handSize) / 2 : handSize * 0.65f + Vector2.Min(size / 9, handSize / 2));
        var tap = tapDirection * TapReach * MathF.Sin(Time.UnscaledNow * TapsPerSecond * MathF.Tau);
        Place(singleTapImage, hand + tap, handSize);

        var hintSize = tutorialText.Rect.Size;
        var hint = hand + new Vector2(side.X * ((handSize.X + hintSize.X) / 2 + HintGap), side.Y * handSize.Y / 2);
        var screenCentre = Measure(Area).Centre;
        var room = Vector2.Max(Vector2.Zero, (Area.Size - hintSize) / 2 - new Vector2(HintGap));
        Place(tutorialText, Vector2.Clamp(hint, screenCentre - room, screenCentre + room), hintSize);
    }

    /// <summary>Where a rectangle of any canvas is in the overlay's own units.</summary>
    private (Vector2 Centre, Vector2 Size) Measure(UiRect target)
    {
        Area.FromScreen(target.ToScreen(Vector2.Zero), out var from);
        Area.FromScreen(target.ToScreen(Vector2.One), out var to);
        return ((from + to) / 2, Vector2.Abs(to - from));
    }

    /// <summary>The wait runs on the typewriter, so that its next text cancels it.</summary>
    private void DescriptionShown()
    {
        if (typewriter.Object.IsActiveInHierarchy)
            typewriter.StartRoutine(HideDescription());
    }

    private IEnumerator<Wait> HideDescription()
    {
        yield return Wait.Seconds(descriptionDisappearTime);
        typewriter.Object.SetActive(false);
    }

    private readonly record struct Spot(UiRect Target, float Width, float Height);
}
