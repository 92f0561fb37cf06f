/*
 * Tests how PopupWindowsManager queues, replaces, answers and rejects popups, and how UiWindow
 * closes its rivals. The popup tests register a window through Add and then show data whose type
 * selects that window. The last test bypasses the manager and opens windows by adding them to the
 * scene.
 */
namespace Verdane.Game.Tests.UI;

public class PopupTests : EngineTest
{
    private readonly PopupWindowsManager popups;

    public PopupTests() => popups = new SceneObject("Popups").Add(new PopupWindowsManager());

    [Fact]
    public void InfoLabelsTakeTurnsAndHidingOneBringsTheNext()
    {
        var label = Add(MessagePopups.InfoLabel);
        foreach (var text in new[] { "first", "second", "third" })
            popups.ShowPopup(new InfoLabelData(text, autohide: true, isLocalized: true));

        Assert.Equal("first", label.text.Text);
        // Hiding brings up the next text within the call itself, as no frame runs before the
        // second is read.
        popups.HidePopup(PopupType.InfoLabel);
        Assert.Equal("second", label.text.Text);
        // 3.1 is enough for one label to hide itself but not two: the first run ends with the
        // third text, the second with none left.
        Run(3.1f);
        Assert.Equal("third", label.text.Text);
        Run(3.1f);
        Assert.False(label.IsLive);
    }

    [Fact]
    public void AnEndlessNoticeOutlastsTheTimerOfTheOneBefore()
    {
        var notice = Add(MessagePopups.Notification);
        // The first notice would be removed after 1. By 2 that moment has passed, and its timer
        // must not have taken the second notice along.
        popups.ShowPopup(new NotificationInfoData(null, NotificationPopupType.Temporal, removeAfter: 1));
        popups.ShowPopup(new NotificationInfoData(null, NotificationPopupType.Infinit, removeAfter: 0));
        Run(2);
        Assert.True(notice.IsLive);
    }

    [Fact]
    public void OnlyTheLatestCallerIsAnsweredAndOnlyOnceTheBoxIsGone()
    {
        var box = Add(MessagePopups.Message);
        var answers = new List<(PopupResult, bool)>();
        // The second request replaces this one, so its callback must stay silent; a call fails the
        // test.
        popups.ShowPopupAsync(new MessageWindowData(null, null), _ => Assert.Fail("Replaced."));
        // IsLive is read inside the callback, so the false in the expected pair proves that the
        // box had gone before the answer came.
        popups.ShowPopupAsync(new MessageWindowData(null, null), result => answers.Add((result, box.IsLive)));
        Step(2);
        box.OnButtonClick(PopupResult.Skip);
        Assert.Equal([(PopupResult.Skip, false)], answers);
    }

    [Fact]
    public void WrongRequestsAreReportedAndShowNothing()
    {
        var box = Add(MessagePopups.Message);
        // The type finds the registered message box, but the data is the plain base class, which
        // that box refuses. The Sell request fails earlier, because no window is registered for
        // it.
        popups.ShowPopup(new PopupWindowData(PopupType.Message));
        AssertError("is not supported by MessageWindowData");
        popups.ShowPopup(new PopupWindowData(PopupType.Sell));
        AssertError("has no reference to Sell popup");
        Assert.False(box.IsLive);
    }

    [Fact]
    public void OpeningAWindowClosesAllThatAreNotIndependent()
    {
        var lasting = new SceneObject("Lasting").Add(new IndependentWindow());
        var first = new SceneObject("First").Add(new UiWindow());
        // The first two windows have to be open before the second one appears, otherwise there
        // would be nothing to close.
        Step();
        var second = new SceneObject("Second").Add(new UiWindow());
        Step();
        Assert.Equal((true, false, true), (lasting.IsLive, first.IsLive, second.IsLive));

        // The independent window still counts as open, so the UI is closed only after it goes as
        // well.
        second.CloseWindow();
        Assert.False(UiWindow.IsUIClosed());
        lasting.CloseWindow();
        Assert.True(UiWindow.IsUIClosed());
    }

    /// <summary>
    /// Builds the window on an object of its own and registers it, without which the manager could
    /// not find it by type.
    /// </summary>
    private T Add<T>(Func<SceneObject, T> build) where T : PopupWindowBase
    {
        var window = build(new SceneObject("Window"));
        popups.AddPopupWindow(window);
        return window;
    }

    private sealed class IndependentWindow : UiWindow
    {
        public override bool IsIndependent => true;
    }
}
