/*
 * Submitting unfolds the list, or closes it if it is open. Open makes a row for each option
 * through AddRow, and a clicked row closes the list and sets Index, which updates the caption and
 * raises Changed if the choice differs. Whether it is open is read from the active state of the
 * list object, so there is no flag to keep in step. Close destroys the rows, and also runs on
 * escape, the east gamepad button, disabling and new options.
 */
namespace Verdane.Engine.UI;

/// <summary>A choice of one text out of a list that unfolds.</summary>
public class DropDown : Control, ITapTarget
{
    private readonly List<string> options = [];
    private readonly List<Button> rows = [];
    private int index;

    public WiredEvent<int> Changed { get; } = new();

    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }

    /// <summary>The list that unfolds.</summary>
    public UiRect? List { get; set; }

    /// <summary>Adds a row showing a text to the list.</summary>
    public Func<string, Button>? AddRow { get; set; }

    public bool IsOpen => List?.Object.IsActive == true;

    /// <summary>The chosen option, or nothing while there are none.</summary>
    public string Text => index < options.Count ? options[index] : "";

    public int Index
    {
        get => index;
        set
        {
            var before = index;
            SetQuietly(value);
            if (index != before)
                Changed.Raise(index);
        }
    }

    public void SetOptions(IEnumerable<string> texts)
    {
        string[] copy = [.. texts];
        Close();
        options.Clear();
        options.AddRange(copy);
        // Keeps the position, not the text, and raises no Changed: with index 4 and three new
        // texts, the last one, 2, is chosen.
        SetQuietly(index);
    }

    public void SetQuietly(int newIndex)
    {
        index = Scalar.Clamp(newIndex, 0, Math.Max(0, options.Count - 1));
        Caption?.Text = Text;
    }

    public virtual void OnTap(UiPointer pointer) => Submit();

    public override void Submit()
    {
        if (IsOpen)
            Close();
        else if (IsUsable && options.Count > 0 && List is not null && AddRow is not null)
            Open(List, AddRow);
    }

    public void Close()
    {
        if (!IsOpen)
            return;

        rows.ForEach(row => row.Object.Destroy());
        rows.ForEach(row => row.Object.SetActive(false));
        rows.Clear();
        List!.Object.SetActive(false);

        // A tap beside the list may have gone to another control.
        if (Focus.Current is null || Focus.Current.Object.IsInside(List.Object))
            Focus.Set(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsOpen && (Inputs.Keyboard.WentDown(Key.Escape) || Inputs.Gamepad?[GamepadButton.East].WentDown == true))
            Close();
    }

    private void Open(UiRect list, Func<string, Button> addRow)
    {
        foreach (var (place, option) in options.Index())
        {
            var row = addRow(option);
            row.IsMarked = place == index;
            row.Clicked.Add(() =>
            {
                // Closing comes first, so whoever hears Changed finds the list folded and its rows
                // gone.
                Close();
                Index = place;
            });
            rows.Add(row);
        }

        list.Object.SetActive(true);
        // The height read below depends on the rows just added, so the layout cannot wait.
        list.LayOutNow();
        // Both sides are in screen units: a list 200 high at scale 2 needs 400, so with 300 below
        // it unfolds upwards. Its pivot is then its bottom edge, anchored to the top of its parent
        // with a gap of 4.
        var unfoldsUpwards = Rect.Canvas is { IsInWorld: false } canvas && Rect.ToScreen(Vector2.Zero).Y < list.Height * canvas.Scale;
        float edge = unfoldsUpwards ? 1 : 0;
        (list.AnchorMin, list.AnchorMax, list.Pivot) = (new Vector2(0, edge), new Vector2(1, edge), new Vector2(0.5f, 1 - edge));
        list.Offset = new Vector2(0, unfoldsUpwards ? 4 : -4);
        rows[index].GetInParents<ScrollView>()?.Reveal(rows[index].Rect);
        Focus.Set(rows[index]);
    }
}
