/*
 * Draws a bar for each matching entry in the character's CurrencySpent, and a line that follows
 * the pointer and shows the amount at its height. The three public Display methods and OnEnable
 * lead to DisplayCurrencySpendingGraph, which replaces the bars and sets maxValue. OnFrame uses
 * that same maxValue to turn a height back into an amount, so bars and reading share one scale.
 * The graph is a snapshot: spending while it is open shows only after the next draw.
 */
namespace Verdane.Development;

/// <summary>Draws what the character has spent on what. The pointer reads values off it.</summary>
public sealed class DevGraphDisplay : UiComponent, IHoverTarget
{
    private static readonly SpendingType[] SpendingCurrencyBasicTypes =
        [SpendingType.ammo, SpendingType.weapon, SpendingType.upgrade, SpendingType.clothesBasic, SpendingType.training];

    [Wired] internal UiRect barsHolder;
    [Wired] internal Template singleBarPrefab;
    [Wired] internal Label header;
    [Wired] internal Label maxValueText;
    [Wired] internal Label purchasedCurrencyPremiumText;
    [Wired] internal UiRect selectedLineHolder;
    [Wired] internal Label selectedLineValueText;

    private readonly List<DevGraphBar> graphBars = [];
    private int maxValue;
    /// <summary>
    /// The pointer that hovers over the graph, or null, in which case the line is hidden.
    /// </summary>
    private UiPointer? reader;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public static bool IsSpendingTypeToDisplay(SpendingType spending, CurrencyGraphType graph) => graph switch
    {
        CurrencyGraphType.PremiumAndBasic => true,
        CurrencyGraphType.Basic => SpendingCurrencyBasicTypes.Contains(spending),
        _ => !SpendingCurrencyBasicTypes.Contains(spending),
    };

    public void DisplayCurrencyBasicSpendingGraph() => DisplayCurrencySpendingGraph(CurrencyGraphType.Basic);

    public void DisplayCurrencyPremiumSpendingGraph() => DisplayCurrencySpendingGraph(CurrencyGraphType.Premium);

    public void DisplayCurrencyPremiumAndBasicSpendingGraph() => DisplayCurrencySpendingGraph(CurrencyGraphType.PremiumAndBasic);

    public void OnHoverStart(UiPointer pointer) => reader = pointer;

    public void OnHoverEnd(UiPointer pointer) => reader = null;

    protected override void OnEnable()
    {
        base.OnEnable();
        DisplayCurrencyPremiumAndBasicSpendingGraph();
    }

    protected override void OnFrame()
    {
        var point = Vector2.Zero;
        // With nothing spent there is no scale to read from. PointIn fills the point that the area
        // test after it needs, so the order matters.
        var isRead = maxValue > 0 && reader?.PointIn(barsHolder, out point) == true && barsHolder.Area.Contains(point);
        selectedLineHolder.Object.SetActive(isRead);
        // Measured from the lower edge of the bars' area, where an amount of 0 lies.
        if (isRead)
            UpdateSelectedLinePosition(point.Y - barsHolder.Area.Min.Y);
    }

    private void UpdateSelectedLinePosition(float height)
    {
        selectedLineHolder.Offset = new Vector2(0, height);
        // The highest bar fills the holder, so height is proportional to amount: 55 of 220 with a
        // maximum of 400 reads as 100.
        selectedLineValueText.Text = $"{(int)(height / barsHolder.Height * maxValue)}";
    }

    private void DeleteAllBars()
    {
        // Goes by the list and not by the holder's children, because the reading line lives in the
        // same holder and has to stay.
        graphBars.ForEach(bar => bar.Object.DestroyNow());
        graphBars.Clear();
    }

    private void DisplayCurrencySpendingGraph(CurrencyGraphType type)
    {
        DeleteAllBars();
        var spendings = Character.CurrencySpent.FindAll(entry => IsSpendingTypeToDisplay(entry.SpendingType, type));
        // Max throws on an empty sequence of numbers; DefaultIfEmpty supplies a 0 for a character
        // that has spent nothing.
        maxValue = spendings.Select(entry => entry.Amount).DefaultIfEmpty().Max();
        // At least 1, so that entries with an amount of 0 do not lead to a division by zero.
        var sum = Math.Max(1, spendings.Sum(entry => entry.Amount));
        foreach (var (spending, amount) in spendings.Select(entry => (entry.SpendingType, (float)entry.Amount)))
        {
            var bar = singleBarPrefab.Instantiate(barsHolder.Object).Require<DevGraphBar>();
            // Height is relative to the largest amount and the percentage to the sum. Amounts of
            // 300 and 100 in a holder 220 high give bars of 220 and about 73, marked 75% and 25%.
            // The amount is already a float, so neither division loses its fraction.
            bar.DisplayBar(barsHolder.Height * amount / Math.Max(1, maxValue), amount / sum, $"{spending}");
            graphBars.Add(bar);
        }

        header.Text = $"Spending currency [{type}]";
        maxValueText.Text = $"Most: {maxValue}";
        purchasedCurrencyPremiumText.Text = $"Gems bought: {Character.PurchasedCurrencyPremium}";
    }
}
