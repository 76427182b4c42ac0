public class DrawerTests : TemplateTest
{
    const string Tweens = """<AlphaTween.ScaleTween name="ContentPanel" AlphaTween.duration="0.2" AlphaTween.from="0" ScaleTween.duration="0.3"/>""";

    readonly List<string> _events = [];

    DrawerControl MakeDrawer(string attributes, string panel)
    {
        var drawer = Make<DrawerControl>($"""
            <DrawerControl {attributes}>
              <Image.Button name="Button" left="0" bottom="0" size="100 100"/>
              {panel}
            </DrawerControl>
            """);
        drawer.onOpenStarted.Add(() => _events.Add("opening"));
        drawer.onOpenFinished.Add(() => _events.Add("open"));
        drawer.onCloseStarted.Add(() => _events.Add("closing"));
        drawer.onCloseFinished.Add(() => _events.Add("closed"));
        Step();
        return drawer;
    }

    [Fact]
    public void DrawerPanelOpensWithButtonAndIgnoresClicksDuringAnimation()
    {
        var drawer = MakeDrawer("", Tweens);
        Assert.Equal((false, false), (drawer.isOpen, drawer.contentPanel.Active));
        Click(50, 50);
        Assert.Equal((true, true, false), (drawer.isOpen, drawer.animationing, drawer.contentGroupState.BlocksInput));
        Click(50, 50);
        Step(10);
        Assert.Equal(["opening"], _events);
        Step(10);
        Assert.Equal(["opening", "open"], _events);
        Assert.Equal((false, true, 1f), (drawer.animationing, drawer.contentGroupState.BlocksInput, drawer.contentGroupState.Alpha));
        Click(50, 50);
        Step(20);
        Assert.Equal(["opening", "open", "closing", "closed"], _events);
        Assert.False(drawer.contentPanel.Active);
    }

    [Fact]
    public void OpenedDrawerPanelShowsItsBackground()
    {
        var drawer = MakeDrawer("", Tweens.Replace("<AlphaTween", "<Image.AlphaTween"));
        Click(50, 50);
        Step(20);
        Assert.Equal((1, 1), (drawer.contentGroupState.Alpha, drawer.contentPanel.Get<Image>()!.Alpha));
    }

    [Fact]
    public void DrawerPanelCanReverseDuringAnimationIfAllowed()
    {
        var drawer = MakeDrawer("""forceDrawer="true" """, Tweens);
        Click(50, 50);
        Step(5);
        Click(50, 50);
        Step(20);
        Assert.Equal(["opening", "closing", "closed"], _events);

        drawer.OpenStart();
        Step(5);
        drawer.CloseImmediate();
        Assert.Equal((false, false, 0f), (drawer.isOpen, drawer.contentPanel.Active, drawer.contentGroupState.Alpha));
        Step(30);
        Assert.Equal("closed", _events[^1]);
    }

    [Theory]
    [InlineData("""<Object name="ContentPanel"/>""")]
    [InlineData("""<AlphaTween name="ContentPanel" duration="0"/>""")]
    public void DrawerPanelWithoutAnimationOpensImmediately(string panel)
    {
        var drawer = MakeDrawer("""defaultOpen="true" """, panel);
        Assert.True(drawer.isOpen && drawer.contentPanel.Active);
        drawer.CloseStart();
        drawer.OpenStart();
        Assert.Equal(["closing", "closed", "opening", "open"], _events);
        Assert.True(drawer.contentGroupState.BlocksInput);
    }

    const string Parts = """
        <Image.Button name="m_backColliderButton" left="0" bottom="0" size="1000 1000"/>
        <VerticalGroup name="ContentPanel" left="0" bottom="0" size="200 400" controlsHeight="true" controlsWidth="true" expandsWidth="true"/>
        """;

    [Fact]
    public void DropDownMenuClosesWithOrWithoutChoice()
    {
        Store("GELM/Common/PullDownBar", """<Image.PullDownBar.LayoutElement preferredHeight="100"><Text name="m_text"/></Image.PullDownBar.LayoutElement>""");
        var menu = Make<PullDownMenu>($"<PullDownMenu>{Parts}</PullDownMenu>");
        menu.OnClickBar += meta => _events.Add($"{meta}");
        menu.AddContent(1, "By name");
        menu.AddContent(2, "By level");
        Step();

        menu.OpenStart();
        Step();
        Click(100, 250);
        Assert.Equal((false, "2"), (menu.isOpen, string.Join(' ', _events)));

        menu.OpenStart();
        Step();
        Click(800, 800);
        Assert.Equal((false, "2"), (menu.isOpen, string.Join(' ', _events)));
        Assert.False(menu.Object.Find("m_backColliderButton")!.Active);
    }

    [Fact]
    public void BackKeyClosesOpenListButNotWindow()
    {
        Store("GELM/Common/PullDownBar", """<Image.Selectable.PullDownBar.LayoutElement preferredHeight="100"><Text name="m_text"/></Image.Selectable.PullDownBar.LayoutElement>""");
        var menu = Make<PullDownMenu>($"<PullDownMenu>{Parts}</PullDownMenu>");
        menu.AddContent(1, "By name");
        menu.OpenStart();
        Step();
        var back = new UiEvent();
        EventKinds.Cancel.Send(EventSystem.Current!.Selected, back);
        Assert.Equal((false, true), (menu.isOpen, back.IsUsed));
    }

    [Fact]
    public void MultipleChoiceMenuStaysOpenAfterSelection()
    {
        Store("GELM/Common/PullDownToggleBar", """
            <Image.Toggle.PullDownToggleBar.LayoutElement preferredHeight="100" PullDownToggleBar.toggle="#">
              <Text name="Text"/>
            </Image.Toggle.PullDownToggleBar.LayoutElement>
            """);
        var list = Make<SelectCategoryPullDown>($"<SelectCategoryPullDown>{Parts}</SelectCategoryPullDown>");
        list.OnClickBar += meta => _events.Add($"{meta}");
        list.AddContent("party", "Party", true);
        list.AddContent("guild", "Guild", false);
        list.OpenStart();
        Step();
        Assert.Empty(_events);
        Click(100, 350);
        Click(100, 250);
        Assert.Equal(["party", "guild"], _events);
        Assert.True(list.isOpen);
        Assert.Equal([false, true], list.Object.GetAllBelow<Toggle>().Select(toggle => toggle.IsOn));
    }
}
