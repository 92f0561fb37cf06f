/*
 * Builds the character creation screen on a given root and returns its CharacterSelectionWindow.
 * Two pages share one panel: the body page with portraits and name, and the look page with the
 * styles, and a MenuViewController switches between them. The window is created first, since Body
 * and LookPage register their controls with it, and is added to the root last, when its fields are
 * filled. Above the panel lies a hidden busy overlay that the window gets as loadingOverlay.
 */
namespace Verdane.Content.Screens;

/// <summary>Character creation beside the survivor at the fire. The panel is as high as the screen, as the flames are behind it.</summary>
internal static class CreationScreen
{
    private const float SwatchSize = 38;
    private const float TileSize = 74;
    private const float PortraitSize = 176;

    public static CharacterSelectionWindow Build(SceneObject root, ChooseNameWindowController naming)
    {
        var window = new CharacterSelectionWindow { chooseNameWindowController = naming };
        var look = window.characterCustomizationWindow = LookPage(window, out var back);
        // The portraits' row is limited to 176 + 46 = 222, which leaves 46 beyond the picture for
        // the name and the button's padding.
        var body = Ui.Column(
            Ui.Text("Creation_Intro").Muted(),
            Ui.Section("Creation_Body"),
            Ui.Row(Body(window, PlayerModelType.Male, Physique.Male), Body(window, PlayerModelType.Female, Physique.Female))
                .Grow().MaxHeight(PortraitSize + 46).As(out var portraits),
            Ui.Button("Creation_Customize", Icons.Edit).As(out var customize),
            Ui.Section("Creation_Name"),
            ProfileScreens.NameField(out window.nicknameText)).Grow();
        // The root is made inactive before components are added, so that they are not enabled
        // while their fields and handlers are still being set.
        var pages = root.Inactive().Add(
            new MenuViewController { mainWindow = body.Object, settingWindow = look.Object, playerAvatar = portraits.Object });
        // These two are wired late because the controller needs the objects of both pages, and
        // each page holds one of the buttons.
        customize.OnClick(pages.ShowSettings);
        back.OnClick(pages.ShowMainWindow);
        // Runs on each activation of the body page, so the controller can pick the window to start
        // with when the screen opens again.
        body.Object.Add(new ActivationEvents()).onEnable += pages.ShowInitialWindow;

        root.Screen(
            ScreenOrders.Lobby + 1,
            Ui.Row(Ui.Panel(
                Ui.Header("Creation_Title", Ui.CloseButton().Named("Leave").OnEscape().OnClick(window.Leave).As(out var leave)),
                body,
                look,
                Ui.Primary("Creation_Confirm", Icons.Check).Height(48).OnClick(window.OnCustomizationFinishedButton))
                .Pad(new Edges(48, 32, 24, 32)).Width(492).Rounded(0)).Pad(0),
            Ui.Modal(Ui.Spinner()).Hidden().As(out var busy));

        (window.genderSelection, window.loadingOverlay, window.leaveButton) = (body.Object, busy.Object, leave.Object);
        window.nicknameText.With(new TypingAtOnce()).EditingEnded.Wire(window.OnNicknameInputEditEnded);
        return root.Add(window);
    }

    private static SelectableButton Body(CharacterSelectionWindow window, PlayerModelType type, Physique physique)
    {
        // The sitter wears the default clothes with fixed skin and hair, so the portrait stands
        // for the body type and not for the look the player has put together.
        var sitter =
            People.Dress($"{type}Portrait", new Costume(physique, Palette.Skin, HairShade.Brown, [.. Wardrobe.Defaults(physique)]));
        var portrait = Ui.Layers(Ui.Icon(ItemIcons.PortraitOf(sitter.Mesh)).Stretched()).MaxHeight(PortraitSize).Grow();
        var face = Ui.Column(portrait, Ui.Strong($"Creation_{type}").Centered());
        var button = Ui.Pressable(new SelectableButton(), ButtonStyle.Choice, face.Grow().Aligned(Align.Fill))
            .Named($"{type}").Grow().Aligned(Align.Fill);
        // The order of the calls in Build decides the order of this list: male first, then female.
        window.selectableCharactersButtons.Add(new(type, button));
        return button;
    }

    private static CharacterCustomizationWindow LookPage(CharacterSelectionWindow window, out Button back)
    {
        // ConvertAll builds one panel per customization right away, and the scroll view below lays
        // out these same instances.
        var look = new CharacterCustomizationWindow
        {
            characterSelectionWindow = window,
            characterCustomizationPanels = CharacterStyles.All.ConvertAll(Category),
        };
        var undress = UndressButton(out var isUndressed);
        // The frame around the button doubles as the sign that the hat is off. Only the head slot
        // is toggled, so other clothes stay on.
        look.toggleOutfits = new ToggleOutfitsButton
        {
            button = undress.Rect,
            selectionObject = isUndressed,
            outfitsToToggle = [OutfitType.head],
        };

        Ui.Column(
            Ui.Row(
                Ui.Button("Creation_Body", Icons.Left, ButtonStyle.Quiet).OnEscape().As(out back),
                Ui.Spacer(),
                OtherBodyButton(window, look.toggleOutfits),
                undress.OnClick(look.toggleOutfits.ToggleAllOutfits)),
            Ui.Scroll([.. look.characterCustomizationPanels])).Named("Look").Grow().Hidden().With(look).With(look.toggleOutfits);
        return look;
    }

    /// <summary>Shows a helmet while the hat is on, and a bare head while it is off.</summary>
    private static Button UndressButton(out SceneObject isUndressed)
    {
        var button = Ui.IconButton(Icons.Helmet).IconAs(out var icon).Holding(Ui.Frame(Theme.Accent).Hidden().As(out var frame));
        var head = button.Object.Add(
            new ButtonIconChanger { buttonIcon = icon, normalIcon = Icons.Helmet, alternativeIcon = Icons.Person });
        // Listens to the frame instead of the click, so the icon follows the actual state even
        // when something other than this button changes it.
        var events = (isUndressed = frame.Object).Add(new ActivationEvents());
        events.onEnable += () => head.ChangeIcon(isAlternativeIcon: true);
        events.onDisable += () => head.ChangeIcon(isAlternativeIcon: false);
        return button;
    }

    /// <summary>Names the body that is being styled, and changes to the other without leaving the page.</summary>
    private static Button OtherBodyButton(CharacterSelectionWindow window, ToggleOutfitsButton hats)
    {
        var button = Ui.Button(default, Icons.Swap).Named("OtherBody").Part(out Label caption);
        var names = button.Object.Add(new ModelNameUpdater { modelText = caption });
        // Names are read anew at each activation, since the body may have been changed on the
        // other page in the meantime.
        button.Object.Add(new ActivationEvents()).onEnable += () => names.StartWith(NameOf(Current()), NameOf(Other()));
        return button.OnClick(names.changeName).OnClick(() =>
        {
            // The body that leaves gets its hat back.
            hats.Enabled = false;
            // Other() is worked out before SelectModel changes the selection. The toggle is
            // enabled again only afterwards, so whatever it does on enabling meets the new body.
            window.characterEditController.SelectModel(Other());
            hats.Enabled = true;
        });

        // With no character selected yet the male body counts as current, which makes the female
        // one the other.
        PlayerModelType Current() => window.SelectedCharacter?.ModelType ?? PlayerModelType.Male;
        PlayerModelType Other() => Current() == PlayerModelType.Male ? PlayerModelType.Female : PlayerModelType.Male;
        static string NameOf(PlayerModelType type) => LocalizationController.Text($"Creation_{type}");
    }

    private static CharacterCustomizationCategoryPanel Category(CharacterCustomization category)
    {
        // Outfits get tiles of 74 and other styles swatches of 38, as clothes need room for a
        // picture.
        var size = category.StyleEditType == StyleEditType.Outfit ? TileSize : SwatchSize;
        var styles = Ui.Flow([.. category.Styles.Select((style, index) => Style(style, size).Named($"Style{index}"))]).Gap(6);
        return Ui.Column(Ui.Section($"Creation_{category.StyleCategory}"), styles).Named($"{category.StyleCategory}").Gap(6)
            .Object.Add(new CharacterCustomizationCategoryPanel { characterCustomization = category, stylesParent = styles.Object });
    }

    private static SelectableButton Style(CharacterCustomizationStyle style, float size)
    {
        // The order of the cases matters: a style with the dot icon becomes a plain colour box
        // whatever its id, 38 - 10 = 28 wide in a swatch. Next, the choice of no outfit gets a
        // small muted icon of 18. What remains shows its own icon, 74 - 4 = 70 wide on an outfit
        // tile.
        var face = style.Icon == Icons.Dot ? Ui.Box(style.SpriteColor).Sized(size - 10)
            : style.StyleId == SelectableCharacter.NoOutfit ? Ui.Icon(style.Icon, 18).Colored(Theme.Muted)
            : Ui.Icon(style.Icon, size - 4);
        return Ui.Pressable(new SelectableButton(), ButtonStyle.Choice, face).Pad(0).Along(Align.Center).Sized(size);
    }
}
