namespace Verdane.Content.Screens;

/// <summary>Character creation: a panel beside the survivor at the fire.</summary>
internal static class CreationScreen
{
    private const float SwatchSize = 38;
    private const float TileSize = 74;

    public static CharacterSelectionWindow Build(SceneObject root, ChooseNameWindowController naming)
    {
        var window = new CharacterSelectionWindow { chooseNameWindowController = naming };
        var look = window.characterCustomizationWindow = LookPage(window);
        var body = Ui.Column(
            Ui.Text("Creation_Intro").Muted(),
            Ui.Section("Creation_Body"),
            Ui.Grid(2, Body(window, PlayerModelType.Male, Physique.Male), Body(window, PlayerModelType.Female, Physique.Female)),
            Ui.Button("Creation_Customize", Icons.Edit).As(out var customize)).Grow();
        customize.OnClick(() => body.Object.SwitchTo(look.Object));

        root.Inactive().Screen(
            ScreenOrders.Lobby + 1,
            Ui.Row(Ui.Panel(
                Ui.Header("Creation_Title"),
                body,
                look,
                Ui.Section("Creation_Name"),
                ProfileScreens.NameField(out window.nicknameText),
                Ui.Primary("Creation_Confirm", Icons.Check).Height(48).OnClick(window.OnCustomizationFinishedButton))
                .Pad(Theme.Wide).Width(460).MaxHeight(760)).Pad(48, 32),
            Ui.Modal(Ui.Spinner()).Hidden().As(out var busy));

        (window.genderSelection, window.loadingOverlay) = (body.Object, busy.Object);
        window.nicknameText.EditingEnded.Wire(window.OnNicknameInputEditEnded);
        return root.Add(window);
    }

    private static SelectableButton Body(CharacterSelectionWindow window, PlayerModelType type, Physique physique)
    {
        var sitter =
            People.Dress($"{type}Portrait", new Costume(physique, Palette.Skin, HairShade.Brown, [.. Wardrobe.Defaults(physique)]));
        var button = Ui.Pressable(new SelectableButton(), ButtonStyle.Choice, Ui.Column(
            Ui.Icon(ItemIcons.PortraitOf(sitter.Mesh), 176).Centered(),
            Ui.Strong($"Creation_{type}").Centered()).Grow()).Named($"{type}");
        window.selectableCharactersButtons.Add(new(type, button));
        return button;
    }

    private static CharacterCustomizationWindow LookPage(CharacterSelectionWindow window)
    {
        var look = new CharacterCustomizationWindow
        {
            characterSelectionWindow = window,
            characterCustomizationPanels = CharacterStyles.All.ConvertAll(Category),
        };
        var undress = Ui.IconButton(Icons.Helmet).Holding(Ui.Frame(Theme.Accent).Hidden().As(out var isUndressed));
        look.toggleOutfits = new ToggleOutfitsButton
        {
            button = undress.Rect,
            selectionObject = isUndressed.Object,
            outfitsToToggle = [OutfitType.head],
        };

        Ui.Column(
            Ui.Row(
                Ui.Button("Creation_Body", Icons.Left, ButtonStyle.Quiet).OnEscape().OnClick(window.StartCustomizationUI),
                Ui.Spacer(),
                undress.OnClick(look.toggleOutfits.ToggleAllOutfits)),
            Ui.Scroll([.. look.characterCustomizationPanels])).Named("Look").Grow().Hidden().With(look).With(look.toggleOutfits);
        return look;
    }

    private static CharacterCustomizationCategoryPanel Category(CharacterCustomization category)
    {
        var size = category.StyleEditType == StyleEditType.Outfit ? TileSize : SwatchSize;
        var styles = Ui.Flow([.. category.Styles.Select((style, index) => Style(style, size).Named($"Style{index}"))]).Gap(6);
        return Ui.Column(Ui.Section($"Creation_{category.StyleCategory}"), styles).Named($"{category.StyleCategory}").Gap(6)
            .Object.Add(new CharacterCustomizationCategoryPanel { characterCustomization = category, stylesParent = styles.Object });
    }

    private static SelectableButton Style(CharacterCustomizationStyle style, float size)
    {
        var face = style.Icon == Icons.Dot ? Ui.Box(style.SpriteColor).Sized(size - 10)
            : style.StyleId == SelectableCharacter.NoOutfit ? Ui.Icon(style.Icon, 18).Colored(Theme.Muted)
            : Ui.Icon(style.Icon, size - 4);
        return Ui.Pressable(new SelectableButton(), ButtonStyle.Choice, face).Pad(0).Along(Align.Center).Sized(size);
    }
}
