public class MenuWindowTests : WindowTest
{
    [Theory]
    [InlineData(4, 0, 1)]
    [InlineData(4, 1, 2)]
    [InlineData(9, 0, 2)]
    [InlineData(10, 0, 3)]
    [InlineData(25, 0, 3)]
    public void MenuButtonsAreArrangedInFewRows(int buttons, int blanks, int rows)
    {
        var menu = MenuWindowBase.Create("Menu", UiWindowNameEnum.Unknown, () => { });
        for (var i = 0; i < buttons; i++)
            menu.AddButton($"{i}");
        for (var i = 0; i < blanks; i++)
            menu.AddBlank();
        Assert.Equal(rows, menu.layout.ConstraintCount);
    }

    [Fact]
    public void MenuButtonRunsItsActionOnlyIfEnabled()
    {
        var log = new List<string>();
        var menu = MenuWindowBase.Create("Menu", UiWindowNameEnum.Unknown, () => log.Add("close"));
        var buttons = (Button[])[menu.AddButton("a", () => log.Add("a")), menu.AddButton("b", () => log.Add("b"), enable: false)];
        Step();
        foreach (var button in buttons)
            Click(button);
        Tap(KeyCode.Escape);
        Assert.Equal(["a", "close"], log);
    }
}
