namespace Verdane.Content.Screens;

/// <summary>What the screens that show, sell and improve items have in common.</summary>
internal static class ShopWidgets
{
    public const float SideWidth = 350;

    private const int EffectLines = 4;
    private const float CategoryDotMargin = 4;

    extension(Ui)
    {
        /// <summary>A grid of item cells under its tabs, with a note for when it is empty.</summary>
        public static StackLayout Shelves(Component? tabs, Sprite icon, string emptyKey, out RecyclingList list, out SceneObject empty)
        {
            var shelves = Ui.Column(
                tabs,
                Ui.Well(Ui.CellGrid(ItemCells.Large).As(out list), Ui.EmptyNote(icon, emptyKey).Hidden().As(out var note)).Grow()).Grow();
            empty = note.Object;
            return shelves;
        }

        /// <summary>The column beside a list. It keeps its place while what it holds is hidden.</summary>
        public static StackLayout Side(params Component?[] children) =>
            Ui.Card(children).Named("Side").Pad(Theme.IsTall ? 16 : 12).Gap(12).Width(SideWidth).Aligned(Align.Fill);

        /// <summary>A lit niche for the picture of one item. Where room is short it gives way before any text.</summary>
        public static LayerLayout Showcase(out Image picture, float height = 120) =>
            Ui.Layers(
                Ui.Space(height),
                Ui.Glow(Theme.Accent.WithAlpha(0.13f), height * 1.5f),
                Ui.Icon().Stretched(4).As(out picture))
                .Named("Showcase").Filled(Theme.Well).Masked(Theme.Radius).Grow(100).MaxHeight(height);

        /// <summary>A sum of gold, as large as the decision about it.</summary>
        public static StackLayout PriceLine(Caption caption, out Label price) =>
            Ui.Stat(caption, Ui.Row(
                Ui.Icon(Icons.Coin, 22).Colored(Theme.Gold),
                Ui.Heading().Colored(Theme.Gold).Named("Price").As(out price)).Gap(6));

        /// <summary>A button that names its price. Its picture is the currency.</summary>
        public static Button PricedButton(Caption caption, Sprite currency, out Label price, ButtonStyle? style = null)
        {
            style ??= ButtonStyle.Primary;
            var button =
                Ui.Button(caption, style: style).Holding(Ui.Icon(currency, 18).As(out var icon), Ui.Strong().Named("Price").As(out price));
            button.AddLook(icon, style.Ink);
            button.AddLook(price.Colored(Color.White), style.Ink);
            return button;
        }

        public static RankIconController RankStars(float size = 16) => Ui.RankStars(new RankIconController(), size);

        public static T RankStars<T>(T controller, float size = 16) where T : RankIconController
        {
            controller.rank = [.. Enumerable.Range(0, RankIconController.MostRanks).Select(_ => Ui.Icon(Icons.Star, size))];
            (controller.activeRankColor, controller.inactiveRankColor) = (Theme.Gold, Theme.Faint);
            return Ui.Row([.. controller.rank]).Named("Rank").Gap(2).Snug().Object.Add(controller);
        }

        /// <summary>Name, picture, text and effects of an item. Beside a list that shows it too, it can do without the picture.</summary>
        public static ItemDescriptionView ItemDetails(float pictureHeight = 120)
        {
            var effects = Enumerable.Range(0, EffectLines).Select(_ => EffectLine()).ToList();
            var details = Ui.Column(
                Ui.Heading().As(out var name),
                Ui.Showcase(out var icon, pictureHeight).Holding(Ui.Strong().Outlined().Docked(Dock.BottomRight, 8).As(out var amount))
                    .With(new UiGroup { Alpha = pictureHeight > 0 ? 1 : 0 }),
                Ui.Text().Muted().TopAligned().As(out var description),
                Ui.Column([Ui.Section("Shop_Effects"), .. effects]).Gap(4).As(out var effectList),
                Ui.EmptyNote(Icons.Hand, "Shop_NothingSelected").Hidden().As(out var nothing)).Named("ItemDetails");

            return details.Object.Add(new ItemDescriptionView
            {
                itemName = name,
                icon = icon,
                frame = icon.Object.Parent,
                amount = amount,
                description = description,
                effectTexts = effects,
                effectsLabelObject = effectList.Object,
                emptyItemText = nothing.Object,
                globalLocalizationManager = GameDisplays.Keys,
            });
        }

        /// <summary>A weapon's name, with its rarity at the end of the line.</summary>
        public static StackLayout WeaponTitle(out Label name, out Label rarity, out FontController rarityFont) =>
            Ui.Row(Ui.Heading().Grow().As(out name), Ui.Small().Bold().OneLine().WithFont(out rarityFont).As(out rarity));

        /// <summary>How a weapon handles, to go under its damage.</summary>
        public static WeaponFacts WeaponFacts()
        {
            var facts = new WeaponFacts();
            var column = Ui.Column(
                Ui.Stat("Shop_Magazine", Ui.Strong().As(out facts.magazineText)),
                Ui.Stat("Shop_ReloadTime", Ui.Strong().As(out facts.reloadText))).Named("Facts").Gap(Theme.Tight);
            return column.Object.Add(facts);
        }

        /// <summary>Says why the button below it cannot be pressed.</summary>
        public static Label Refusal() => Ui.Small().Colored(Theme.Danger).Named("Refusal");

        /// <summary>A backdrop for a live model. A picture that may overhang the sides fills its height, and is cut off there.</summary>
        public static LayerLayout Stage(Image picture, float overhang = 0) =>
            Ui.Layers(Ui.Glow(Theme.Accent.WithAlpha(0.1f), 520), picture.Stretched(new Edges(-overhang, 0)))
                .Named("Stage").Filled(Theme.Well).Masked(Theme.Radius).Grow().Aligned(Align.Fill);

        /// <summary>The player's gold and gems.</summary>
        public static StackLayout Purse() =>
            Ui.Row(Balance(CurrencyType.Basic, Icons.Coin, Theme.Gold), Balance(CurrencyType.Premium, Icons.Gem, Theme.Premium))
                .Named("Purse").Gap(16).Pad(12, 6).Filled(Theme.Well).Rounded();

        public static StackLayout BackpackFill() =>
            Ui.Row(
                Ui.Icon(Icons.Backpack, 18).Colored(Theme.Muted),
                Ui.Strong().WithFont(out var font).As(out var count)).Named("BackpackFill").Gap(6)
                .With(new BackpackSlotsDisplay
                {
                    itemsCount = count,
                    itemsCountFontController = font,
                    normalItemsCountFontMaterialId = GameFonts.Plain,
                    fullItemsCountFontMaterialId = GameFonts.Danger,
                    changeColorNearFull = true,
                });
    }

    /// <summary>Tints an image by rarity.</summary>
    public static RarityColorChanger ByRarity(this Image image) =>
        image.Object.Add(new RarityColorChanger { colorPalette = GamePalette.Colors, rarityImage = image });

    /// <summary>Gives a button one of the game's sounds in place of the plain click.</summary>
    public static T Sounding<T>(this T button, ButtonSoundController.ButtonType sound) where T : Button =>
        button.Do(_ => button.Feedback = () => ButtonSoundController.Current?.PlayClickSound(sound));

    /// <summary>Gives each category the dot of its tab.</summary>
    public static void AddBadges(this CategoryListController tabs, IEnumerable<CategoryData> categories, NotificationNode? parent)
    {
        foreach (var (tab, category) in tabs.categoriesButtons.Zip(categories))
            category.notificationNode = Badges.Plain(tab, parent, CategoryDotMargin);
    }

    private static StackLayout Balance(CurrencyType currency, Sprite icon, Color color) =>
        Ui.Amount(icon, color).Part(out Label amount).With(new CurrencyDisplayInGame { currencyType = currency, currencyBalance = amount });

    private static EffectDescription EffectLine() =>
        Ui.Row(Ui.Text().Grow().As(out var description), Ui.Strong().Colored(Theme.Accent).As(out var value)).Named("Effect")
            .Object.Add(new EffectDescription { colorValueText = value, description = description });
}
