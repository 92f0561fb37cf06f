/*
 * Builds the skills page: one tree per tab, with a shared description panel beside them. Build
 * makes the description first, since each tree's view refers to it. Tree places the nodes that
 * Node makes and has Link join each to the one it depends on, while Ring draws the tier marks for
 * both nodes and description. Positions follow from the order of SkillTrees.All, so that order is
 * part of the layout.
 */
namespace Verdane.Content.Screens;

/// <summary>The skill trees' page of the in-game menu. Each branch is a row, from its root on the left.</summary>
internal static class SkillsScreen
{
    private const float NodeSize = 68;

    /// <summary>The share of a ring that is left open between two of its parts.</summary>
    private const float RingGap = 0.03f;

    private static float ColumnWidth => Theme.IsTall ? 190 : 166;

    private static float RowHeight => Theme.IsTall ? 98 : 94;

    public static SkillsView Build()
    {
        var description = Description();
        // ToList matters: the trees are read three times below, and a lazy query would build new
        // ones on each pass, so the tabs would refer to other objects than those on screen.
        var trees = Enum.GetValues<PlayerSkillTreeType>().Select(type => (Type: type, View: Tree(type, description))).ToList();
        var page = Ui.Row(
            Ui.Column(
                Ui.Row(
                    Ui.CategoryTabs(trees.Count).As(out var tabs),
                    Ui.Spacer(),
                    Ui.Text("Skills_Points").Muted().OneLine(),
                    Ui.Amount(Icons.Sparkle, Theme.Experience).Part(out Label points).With(new SkillPointDisplay { amountText = points })),
                Ui.Scrolling(new ScrollView(), Ui.Layers([.. trees.Select(tree => tree.View)])).Filled(Theme.Well)).Grow(),
            description).Named("Skills").Gap(16);

        return page.Hidden().Object.Add(new SkillsView
        {
            categoriesController = tabs,
            skillDescription = description,
            categories =
            [
                .. trees.Select(tree => new SkillsView.SkillsCategory($"Skills_{tree.Type}", tree.Type, tree.View.Object)),
            ],
        });
    }

    private static SkillCategoryView Tree(PlayerSkillTreeType type, SkillDescriptionView description)
    {
        // Within a tree the sheets must be listed branch by branch, root first, because a sheet
        // with a prerequisite simply takes the next column of the current row.
        var sheets = SkillTrees.All.Where(sheet => sheet.Tree == type).ToList();
        var area = Ui.Area().Named($"{type}").Hidden();
        var cells = new List<SkillCell>();
        // The row starts at -1 so that the first root moves it to 0. Sheets root, child, root give
        // the places (0, 0), (0, 1) and (1, 0), with rows = 2.
        var (rows, row, column) = (sheets.Count(sheet => sheet.After is null), -1, 0);
        foreach (var sheet in sheets)
        {
            (row, column) = sheet.After is null ? (row + 1, 0) : (row, column + 1);
            // Centres four columns and the given number of rows. With a column width of 166,
            // columns 0 and 3 lie at -249 and 249; with three rows of 94, rows 0 and 2 lie at 104
            // and -84, as 10 is added to both.
            var cell = Node(sheet).Floating().Shifted((column - 1.5f) * ColumnWidth, ((rows - 1) / 2f - row) * RowHeight + 10);
            area.Holding(cell);
            // Searches only the cells built so far, so a prerequisite must come before its
            // dependants. A root has no After, matches nothing and gets no line.
            if (cells.Find(other => other.skillType == sheet.After) is { } parent)
                Link(parent, cell);
            cells.Add(cell);
        }

        // A tree needs at least one sheet, as cells[0] throws on an empty list.
        return area.MinHeight(rows * RowHeight + 8).Object.Add(new SkillCategoryView
        {
            skillCells = cells, defaultSkillCell = cells[0], skillDescription = description,
        });
    }

    private static SkillCell Node(SkillSheet sheet)
    {
        var cell = new SkillCell
        {
            skillType = sheet.Type,
            skillDescriptionLocalizationKey = sheet.DescriptionKey,
            colorPalette = GamePalette.Colors,
            listOfCircles = [Ring(sheet.Levels.Length)],
        };

        // Later children lie over earlier ones: the glow at the back, then disc, ring and icon,
        // with the padlock above them.
        var node = Ui.Area(
            Ui.Glow(Theme.Accent.WithAlpha(0.5f), NodeSize * 2.1f).Hidden().As(out var marker),
            Ui.Circle(Theme.Panel, NodeSize).Floating().As(out var disc),
            cell.listOfCircles[0],
            Ui.Icon(sheet.Icon, 32).Floating().As(out cell.skillIcon),
            Ui.Circle(Theme.Backdrop, 24).Docked(Dock.BottomRight, -3).As(out var padlock)
                .Holding(Ui.Icon(Icons.Lock, 14).Colored(Theme.Muted).Floating()),
            Ui.Small(sheet.NameKey).Colored(Theme.Text).OneLine().Centered().Width(ColumnWidth - 16).Docked(Dock.Bottom, -24))
            .Named($"{sheet.Type}").Sized(NodeSize);

        node.Object.Add(new FocusableTile()).AddLook(disc.Colored(Color.White), new StateColors(Theme.Panel, Theme.Faint, Theme.Faint));
        (cell.selectionMarkerIcon, cell.lockIcon) = (marker.Object, padlock.Object);
        return node.Object.Add(cell);
    }

    private static void Link(SkillCell from, SkillCell to)
    {
        const float Clearance = 7;
        // Spans the gap between neighbours in one row. At a column width of 166 the line starts 34
        // + 7 = 41 from the parent's centre and runs 166 - 68 - 14 = 84 to 125, which is 7 short
        // of the child's edge at 132. It fits only a child one column to the right.
        var line = Ui.Area(Ui.Circle(Color.White, 8).Floating().Shifted(ColumnWidth - NodeSize - 2 * Clearance, 0).As(out var end))
            .Named("Line").Sized(0).Floating().Shifted(NodeSize / 2 + Clearance, 0);
        var creator = line.Object.Add(new LineRendererCreator
        {
            lineRenderer = line.Object.Add(new LineRendererUI()),
            lineEndPositions = [end.Transform],
            lineRendererDot = end,
            colorPalette = GamePalette.Colors,
        });
        // The link is kept at both ends: the parent holds the line with the cell it leads to, and
        // the child holds its prerequisite.
        from.Holding(line).linesWithCorrespondingCells.Add(new([creator], to));
        to.neededSkillToUnlock = from;
    }

    private static OutlineManager Ring(int tiers)
    {
        // A lone tier closes the full circle. Three tiers fill 1/3 - 0.03, about 0.303 of the
        // circle each, and start at 5.4, 125.4 and 245.4 degrees, so half a gap lies on either
        // side of a part.
        var gap = tiers == 1 ? 0 : RingGap;
        var parts = Enumerable.Range(0, tiers).Select(tier => Ui.Frame(Color.White, 4).Rounded().Do(part =>
            (part.FillStyle, part.FillStart, part.Fill) = (FillStyle.Clockwise, 360 * ((float)tier / tiers + gap / 2), 1f / tiers - gap)))
                .ToList();
        return Ui.Area([.. parts]).Named("Ring").Stretched().Object.Add(new OutlineManager
        {
            outlineParts = parts,
            activeOutlineColor = Theme.Accent,
            possibleToActiveOutlineColor = Theme.Muted,
            impossibleToActiveOutlineColor = Theme.Line,
        });
    }

    private static SkillDescriptionView Description()
    {
        // Outlines and tier rows both run from 1 to MostTiers, so index 0 holds the ring with one
        // part and the row for tier I.
        var view = new SkillDescriptionView
        {
            skillsDescriptions = [.. Enum.GetValues<PlayerSkillEffectType>()
                .Select(effect => new SkillDescriptionView.EffectSkillDescription(effect, FrontEnd.Current.TextOf(effect)))],
            itemOutlines = [.. Enumerable.Range(1, SkillTrees.MostTiers).Select(Ring)],
            tiers = [.. Enumerable.Range(1, SkillTrees.MostTiers).Select(Tier)],
            levelRequirementLocalizationKey = "Skills_Level",
            questRequirementLocalizationKey = "Skills_Quest",
            inactiveTierAlpha = 0.62f,
            colorPalette = GamePalette.Colors,
            requirementMetFontMaterialId = GameFonts.Good,
            requirementFailedFontMaterialId = GameFonts.Danger,
        };

        return Ui.Side(
            Ui.Row(
                Ui.Area([.. view.itemOutlines, Ui.Icon(size: 30).Floating().As(out view.skillIcon)]).Sized(60),
                Ui.Heading().Grow().As(out view.itemName)).Height(60),

            // A low screen has no room for three tiers that take many words.
            Ui.Scroll(
            [
                Ui.Text().Muted().As(out view.skillDescription),
                .. view.tiers.Select(tier => UiRect.Of(tier.Container)),
            ]),
            Ui.Small().Centered().As(out view.refusalText),
            Ui.PricedButton("Skills_Learn", Icons.Sparkle, out view.costTextValue).Sounding(ButtonSoundController.ButtonType.LearnSkill)
                .OnClick(view.OnLearn).As(out view.learnButton)).Object.Add(view);
    }

    private static SkillDescriptionView.TierRow Tier(int tier)
    {
        // Repeating the letter gives correct Roman numerals up to III.
        var row = Ui.Well(Ui.Row(
            Ui.Strong(Ui.Literal(new string('I', tier))).Colored(Theme.Accent).Centered().Width(22),
            Ui.Text().Grow().As(out var effects),
            Ui.Small().OneLine().WithFont(out var font).As(out var requirement)));
        return new(row.Object, effects, requirement, font);
    }
}
