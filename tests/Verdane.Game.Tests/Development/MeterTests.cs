using Verdane.Development;

namespace Verdane.Game.Tests.Development;

public class MeterTests : EngineTest
{
    [Fact]
    public void OnlyTheLocalPlayersHitsCountAndANewRunKeepsItsFiguresInView()
    {
        var root = new SceneObject("Target");
        Label NewLabel() => root.Child("Label").Add(new Label());
        var meter = root.Add(new DevDPSCounter
        {
            statsPanel = root.Child("Figures").Inactive(),
            dpsInfo = NewLabel(),
            useTimeInfo = NewLabel(),
            totalDamageInfo = NewLabel(),
            usesInfo = NewLabel(),
            disableAfterInfo = NewLabel(),
        });

        meter.HandleDamage(new DamageInfo { damage = 70, from = new SceneObject("Somebody else").Transform });
        Step();
        Assert.False(meter.statsPanel.IsActive);

        meter.HandleDamage(new DamageInfo { damage = 70 });
        Run(seconds: 2);
        meter.HandleDamage(new DamageInfo { damage = 30 });
        Step();
        Assert.Equal(("TOTAL: 100", "DPS: 49", "END: 10s"), (meter.totalDamageInfo.Text, meter.dpsInfo.Text, meter.disableAfterInfo.Text));

        // The second run begins while the figures of the first are about to go.
        Run(seconds: 15);
        meter.HandleDamage(new DamageInfo { damage = 5 });
        Run(seconds: 8);
        Assert.True(meter.statsPanel.IsActive);
        Assert.Equal("TOTAL: 5", meter.totalDamageInfo.Text);
        Run(seconds: 13);
        Assert.False(meter.statsPanel.IsActive);
    }

    [Fact]
    public void CanvasesComeBackInTheOrderTheyWent()
    {
        var canvases = Enumerable.Range(0, 25).Select(number => new SceneObject($"Canvas {number}").Add(new UiCanvas()).Object).ToList();
        var panel = new SceneObject("Panel");
        panel.Child("Inside").Add(new UiCanvas());
        var tools = panel.Add(new DevCanvasDisabler { disabledCanvases = panel.Add(new Label()), excludedCanvases = [panel] });

        tools.DisableNextCanvas();
        tools.GetAllCanvases();
        for (var press = 0; press < 26; press++)
            tools.DisableNextCanvas();

        var lines = tools.disabledCanvases.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(("5. Canvas 5 ", "24. Canvas 24 ", 20), (lines[0], lines[^1], lines.Length));
        Assert.DoesNotContain(canvases, canvas => canvas.IsActive);
        tools.GetAllCanvases();
        tools.EnablePreviousCanvas();
        Assert.Equal([canvases[24]], canvases.Where(canvas => canvas.IsActive));
    }
}
